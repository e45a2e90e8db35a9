import { useTranslation } from '@/i18n/useTranslation';
import { StepIndicator } from '@/ui/brand/StepIndicator';

/** How far the report of a new claim has come, counted from 0. */
export function ClaimWizardSteps({ current }: { current: 0 | 1 | 2 | 3 }) {
  const { t } = useTranslation();
  const steps = [
    t('claimStepSelectPolicy'),
    t('claimStepIncident'),
    t('claimStepEvidence'),
    t('claimStepReview'),
  ];
  return <StepIndicator steps={steps} current={current} />;
}
