/*
 * Shows the header components in the variants that screens ask for: home, page, thin header,
 * section heading and step indicator. The samples differ by single props, so neighbours show what
 * one prop does. Nothing is kept in state, and the icon button's handler is empty.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { AppHeader } from '@/ui/brand/AppHeader';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { HeaderIconButton } from '@/ui/brand/HeaderIconButton';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { StepIndicator } from '@/ui/brand/StepIndicator';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Sample, Samples } from '../Samples';

const press = () => {};

export function Headers() {
  const { t } = useTranslation();
  // Four labels, so valid positions run from 0 to 3. The captions in the third indicator are
  // matched to them by position and need the same number of entries.
  const steps = [
    t('claimStepSelectPolicy'),
    t('claimStepIncident'),
    t('claimStepEvidence'),
    t('claimStepReview'),
  ];
  // Leaving "right" out, passing null and passing "help" are three different cases: the default,
  // no button and a help button. The steps are shown at the start, under way at 2, past the end at
  // 4, where no step is the current one, and failed at 2.
  return (
    <Samples title="Headers">
      <Sample name="home">
        <BrandHeader back={false} badge={5} />
      </Sample>
      <Sample name="home without a right button">
        <BrandHeader back={false} right={null} />
      </Sample>
      <Sample name="page">
        <BrandHeader title={t('claimIncidentTitle')} subtitle={t('claimIncidentSubtitle')} badge={12} />
      </Sample>
      <Sample name="page with help and a status">
        <BrandHeader
          right="help"
          title={t('claimDetails')}
          titleRow={<StatusChip label={t('policyStatus_ACTIVE')} tone="success" />}
        />
      </Sample>
      <Sample name="thin header">
        <AppHeader title={t('paymentsReceipts')} back />
        <AppHeader
          title={t('policyServiceRequests')}
          back
          action={<HeaderIconButton icon="share-2" label={t('docViewerShare')} badge onPress={press} />}
        />
      </Sample>
      <Sample name="section">
        <SectionHeading title={t('homeRenewals')} icon="calendar-clock" action={t('catMore')} />
        <SectionHeading
          title={t('policyServiceRequests')}
          right={<StatusChip label="3" />}
          action={t('catMore')}
        />
      </Sample>
      <Sample name="steps">
        <StepIndicator steps={steps} current={0} />
        <StepIndicator steps={steps} current={2} />
        <StepIndicator steps={steps} current={4} captions={['12 Mar', '12 Mar', '13 Mar', '14 Mar']} />
        <StepIndicator steps={steps} current={2} failed />
      </Sample>
    </Samples>
  );
}
