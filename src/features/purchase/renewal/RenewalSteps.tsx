import { useTranslation } from '@/i18n/useTranslation';
import { StepIndicator } from '@/ui/brand/StepIndicator';

/** Where the person stands in a renewal; counted from 0. */
export function RenewalSteps({ current }: { current: number }) {
  const { t } = useTranslation();
  const steps = [t('rnStepQuote'), t('rnStepCompare'), t('rnStepReview'), t('rnStepPayment')];
  return <StepIndicator steps={steps} current={current} />;
}
