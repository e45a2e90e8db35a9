/*
 * Lists the claims a carrier has to deal with, behind the module gate. Statuses are worded through
 * claim-specific keys, priorities through the shared code function, and both wordings are also
 * searchable. Each row opens the claim's detail route.
 */
import { CarrierApi } from '@/core/api/carrier';
import { listOf } from '@/core/domain/json';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { useCarrierTabs } from '@/partner/carrier/useCarrierTabs';
import { useCode, useCodeFilter } from '@/partner/carrier/useCode';
import { joined } from '@/partner/joined';
import { useLoad } from '@/ui/data/useLoad';
import { ListScreen } from '@/ui/list/ListScreen';

export default function CarrierClaims() {
  return (
    <CarrierGate module="claims">
      <Claims />
    </CarrierGate>
  );
}

/**
 * When a claim's actions include 'approve_decision', the row puts the awaiting-decision text in
 * front of the status. That depends on the actions sent with the claim, not on its status code.
 * Claims without an actions list go through listOf first, so includes has a list to work on.
 */
function Claims() {
  const { t, td } = useTranslation();
  const code = useCode();
  const byCode = useCodeFilter();
  // Used for the filter, the search and the rows, so that a search for the wording on screen
  // matches.
  const status = (value?: string | null) => td(`claimStatus_${value}`, value);
  return (
    <ListScreen
      list="carrier.claims"
      title={t('claims')}
      subtitle={t('caClaimsSubtitle')}
      {...useCarrierTabs()}
      records={useLoad(CarrierApi.claims, [], 'claims')}
      loadingLabel={t('claimsLoading')}
      noneTitle={t('caNoClaims')}
      noneMessage={t('caNoClaimsBody')}
      placeholder={t('fltSearchQueue')}
      spec={{
        status: (claim) => claim.status,
        statusLabel: status,
        dims: [byCode('priority', 'fltPriority')],
        // The date filter works on the submission date, titled as the date received.
        date: ({ submitted_at }) => submitted_at,
        dateTitle: t('fltReceived'),
      }}
      search={(claim) => [
        claim.reference,
        claim.subject,
        code(claim.priority),
        status(claim.status),
        claim.carrier_name,
      ]}
      row={(claim) => ({
        icon: 'shield-alert',
        title: claim.reference ?? '',
        subtitle: joined(claim.subject, code(claim.priority)),
        status: joined(
          listOf(claim.actions).includes('approve_decision') && t('caDecisionAwaiting'),
          status(claim.status),
        ),
        to: { pathname: '/carrier/claims/[id]', params: { id: claim.id } },
      })}
    />
  );
}
