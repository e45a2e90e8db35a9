/*
 * Shows one claim to the carrier and lets them act on it. The claim and its evidence are loaded
 * separately and joined for the screen's overall state. Actions and the pending decision share one
 * steps object, which reports success or failure and can replace the loaded claim, so the sections
 * below redraw from the updated record.
 */
import { useLocalSearchParams } from 'expo-router';
import { CarrierWorkspaceApi } from '@/core/api/carrierWorkspace';
import { listOf } from '@/core/domain/json';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { ClaimActions } from '@/partner/carrier/claims/ClaimActions';
import { ClaimCover } from '@/partner/carrier/claims/ClaimCover';
import { ClaimEvidence } from '@/partner/carrier/claims/ClaimEvidence';
import { ClaimHead } from '@/partner/carrier/claims/ClaimHead';
import { PendingDecision } from '@/partner/carrier/claims/PendingDecision';
import { useClaimSteps } from '@/partner/carrier/claims/useClaimSteps';
import { together } from '@/partner/together';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { DetailSection } from '@/ui/detail/DetailSection';
import { UnavailableSection } from '@/ui/detail/UnavailableSection';
import { ErrorNotice } from '@/ui/kit/ErrorNotice';
import { InSight } from '@/ui/kit/InSight';
import { Notice } from '@/ui/kit/Notice';
import { Text } from '@/ui/Text';

/**
 * Nothing about the claim is requested until the gate renders the child that holds the hooks.
 */
export default function CarrierClaimDetail() {
  return (
    <CarrierGate module="claims">
      <Claim />
    </CarrierGate>
  );
}

/**
 * The result notice is mounted only once a step has set done or error, and it sits right after the
 * action sections. Timeline entries are keyed by their position, and the whole section is dropped
 * when there are none.
 */
function Claim() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td, date } = useTranslation();
  const record = useLoad(() => CarrierWorkspaceApi.claim(id), [id], 'claims');
  // Has its own load so that ClaimEvidence can be given the evidence record by itself, apart from
  // the combined one.
  const evidence = useLoad(() => CarrierWorkspaceApi.claimEvidence(id), [id]);
  // Receives the claim's setData, so a step can put a new version of the claim on screen without a
  // fresh load. Both action components must get this same object, or the notice would miss the
  // result of one of them.
  const steps = useClaimSteps(id, record.setData);

  return (
    <DetailScreen
      title={t('claimGeneric')}
      subtitle={t('caClaimSubtitle')}
      record={together(record, evidence)}
      loadingLabel={t('caLoadingClaim')}
    >
      {(claim) => (
        <>
          <ClaimHead claim={claim} />
          <ClaimActions claim={claim} steps={steps} />
          <PendingDecision claim={claim} steps={steps} />
          {Boolean(steps.done || steps.error) && (
            <InSight>
              <Notice tone="ok" text={steps.done} />
              <ErrorNotice error={steps.error} />
            </InSight>
          )}
          <ClaimCover claim={claim} />
          <ClaimEvidence claimId={id} evidence={evidence} />
          <UnavailableSection title={t('cdClaimFileMore')} />
          {listOf(claim.timeline).length > 0 && (
            <DetailSection title={t('claimTimeline')}>
              {listOf(claim.timeline).map(({ occurred_at, to_status }, index) => (
                <Text key={index}>
                  {[date(occurred_at), td(`claimStatus_${to_status}`, to_status)].join(' · ')}
                </Text>
              ))}
            </DetailSection>
          )}
        </>
      )}
    </DetailScreen>
  );
}
