/*
 * Lists the claims of the agent's workspace by configuring the shared list screen. One load
 * supplies the records; the functions beside it tell the screen how to filter, search and draw a
 * claim. Pressing a row leads to the claim's detail route.
 */
import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { joined } from '@/partner/joined';
import { PortalTabBar } from '@/runtime/portal/PortalTabBar';
import { agentTabs } from '@/runtime/portal/portalTabs';
import { useLoad } from '@/ui/data/useLoad';
import { ListScreen } from '@/ui/list/ListScreen';

export default function AgentClaims() {
  const { t, td, date } = useTranslation();
  // useLoad is a hook called inside the JSX, so this return must stay unconditional.
  return (
    <ListScreen
      list="agent.claims"
      title={t('claims')}
      subtitle={t('ptClaimsSubtitle')}
      bar={<PortalTabBar tabs={agentTabs} />}
      records={useLoad(AgentWorkspaceApi.claims, [], 'claims')}
      loadingLabel={t('claimsLoading')}
      noneTitle={t('brNoClaims')}
      noneMessage={t('brNoClaimsBody')}
      placeholder={t('fltSearchQueue')}
      spec={{
        status: (claim) => claim.status,
        statusLabel: (code) => td(`claimStatus_${code}`, code),
        dims: [
          { key: 'carrier', title: t('fltInsurer'), get: ({ carrier_name }) => ({ value: carrier_name }) },
        ],
        date: (claim) => claim.submitted_at,
        dateTitle: t('fltCreated'),
        // The nullish operator lets an approved amount of 0 stand: with 0 approved and 50000
        // estimated the amount is 0, where || would have given 50000.
        amount: (claim) => claim.approved_amount_minor ?? claim.estimated_loss_minor,
        name: (claim) => claim.customer_name,
      }}
      search={(claim) => [
        claim.claim_number,
        claim.customer_name,
        claim.policy_number,
        claim.carrier_name,
        claim.status,
      ]}
      row={(claim) => {
        // The subtitle follows the same order as the amount filter: approved if not null, else
        // estimated. With neither, the expression yields false, and joined receives that in place
        // of a text.
        const { approved_amount_minor: approved, estimated_loss_minor: estimated, submitted_at } = claim;
        return {
          mark: { logoUrl: claim.carrier_logo_url, name: claim.carrier_name },
          title: joined(claim.claim_number, claim.customer_name),
          subtitle: joined(
            claim.carrier_name,
            claim.policy_number,
            approved != null
              ? t('agApproved', { amount: fcfa(approved) })
              : estimated != null && t('agEstimated', { amount: fcfa(estimated) }),
            submitted_at && t('agFiled', { date: date(submitted_at) }),
          ),
          status: td(`claimStatus_${claim.status}`, claim.status),
          to: { pathname: '/agent/claims/[id]', params: { id: claim.id } },
        };
      }}
    />
  );
}
