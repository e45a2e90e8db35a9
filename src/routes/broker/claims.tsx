/*
 * Lists the claims on the broker's book, with filters, sort orders and a text search. The starting
 * filters come from the route parameters, so other screens can link here with a search already
 * set. Each claim becomes a plain row object with a title, a subtitle made of several parts and
 * the route to its detail. The button for reporting a claim appears only when the permission hook
 * allows it.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import { num } from '@/core/domain/num';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { useMayFileClaims } from '@/partner/broker/useMayFileClaims';
import { joined } from '@/partner/joined';
import { PortalTabBar } from '@/runtime/portal/PortalTabBar';
import { brokerTabs } from '@/runtime/portal/portalTabs';
import { useLoad } from '@/ui/data/useLoad';
import { byDate, byNumber } from '@/ui/filters/comparators';
import { filtersFromParams } from '@/ui/filters/selection';
import { Button } from '@/ui/kit/Button';
import { ListScreen } from '@/ui/list/ListScreen';

export default function BrokerClaims() {
  const params = useLocalSearchParams();
  const { t, td, date } = useTranslation();
  const mayFile = useMayFileClaims();
  // Shared by the filter options and the rows, so a state reads the same in both. The raw code
  // goes along as the second argument of the lookup.
  const status = (code?: string | null) => td(`claimStatus_${code}`, code);
  return (
    <ListScreen
      list="broker.claims"
      initial={filtersFromParams(params)}
      title={t('claims')}
      subtitle={t('brClaimsSubtitle')}
      back={false}
      bar={<PortalTabBar tabs={brokerTabs} />}
      records={useLoad(BrokerWorkspaceApi.claims, [], 'claims')}
      loadingLabel={t('claimsLoading')}
      noneTitle={t('brNoClaims')}
      noneMessage={t('brNoClaimsBody')}
      above={
        mayFile && (
          <Button
            icon="file-plus"
            label={t('brReportClaim')}
            hint={t('pdFileClaimHint')}
            onPress={() => router.push('/broker/claims/new')}
          />
        )
      }
      spec={{
        dims: [
          {
            key: 'status',
            title: t('fltClaimState'),
            // The value is the code that is filtered on; the label is only what the user reads.
            get: (claim) => ({ value: claim.status, label: status(claim.status) }),
          },
          {
            key: 'priority',
            title: t('bkPriority'),
            get: ({ priority }) => ({ value: priority, label: td(`priority_${priority}`, priority) }),
          },
          { key: 'carrier', title: t('fltInsurer'), get: ({ carrier_name }) => ({ value: carrier_name }) },
        ],
        // The submission date serves the date filter as well as the recent and oldest orders. The
        // amount order takes the approved amount first and turns to the estimated loss when the
        // former gives no number.
        date: (claim) => claim.submitted_at,
        dateKey: 'submitted',
        orders: [
          ['recent', 'fltSortRecent', byDate((claim) => claim.submitted_at)],
          ['oldest', 'fltSortOldest', byDate((claim) => claim.submitted_at, 'asc')],
          [
            'amount',
            'fltSortAmountHigh',
            byNumber((claim) => num(claim.approved_amount_minor) ?? num(claim.estimated_loss_minor)),
          ],
        ],
      }}
      search={(claim) => [claim.claim_number, claim.customer_name, claim.policy_number, claim.carrier_name]}
      row={(claim) => {
        // An approved amount replaces the estimate in the subtitle. The test is against null, so
        // an approval of 0 with an estimate of 50000 still shows the approved label with 0; a
        // plain truth test would fall through to the estimate.
        const { approved_amount_minor: approved, estimated_loss_minor: estimated, submitted_at } = claim;
        return {
          icon: 'shield-alert',
          mark: claim.carrier_name ? { logoUrl: claim.carrier_logo_url, name: claim.carrier_name } : null,
          title: joined(claim.claim_number, claim.customer_name),
          subtitle: joined(
            claim.policy_number,
            claim.carrier_name,
            approved != null
              ? `${t('bkApprovedAmount')} ${fcfa(approved)}`
              : estimated != null && `${t('bkEstimatedLoss')} ${fcfa(estimated)}`,
            submitted_at && `${t('bkFiled')} ${date(submitted_at)}`,
          ),
          status: status(claim.status),
          to: { pathname: '/broker/claims/[id]', params: { id: claim.id } },
        };
      }}
    />
  );
}
