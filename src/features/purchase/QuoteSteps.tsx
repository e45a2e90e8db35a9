import { useTranslation } from '@/i18n/useTranslation';
import { StepIndicator } from '@/ui/brand/StepIndicator';

/** Where the person stands between the choice of a cover and the review of their quote; counted from 0. */
export function QuoteSteps({ current }: { current: number }) {
  const { t } = useTranslation();
  const steps = [t('qtStepCover'), t('qtStepDetails'), t('qtStepOffers'), t('qtStepReview')];
  return <StepIndicator steps={steps} current={current} />;
}
