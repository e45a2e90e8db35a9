/*
 * Loads a partner's policies, proposals and claims, narrows them to one client and draws them as
 * three sections whose rows link into the same portal. The hook loads and filters; the component
 * only formats, so a parent calls the hook and passes its result down as `records`. Claims are
 * matched through the client's policies, not by customer, so their data, error and reload lean on
 * the policies' load too.
 */
import type { Href } from 'expo-router';
import { type BookPortal, PartnerBook } from '@/core/api/partnerBook';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { joined } from '../joined';
import { RecordSection } from '../RecordSection';

/** What a client holds, asked for and reported with this partner. */
export function useClientRecords(portal: BookPortal, customerId: string) {
  const book = PartnerBook[portal];
  // A row without a customer id never matches, even if it carries the client's name.
  const isOwn = (row: { readonly customer_id?: string | null }) => row.customer_id === customerId;
  const policies = useLoad(book.policies, [], 'policies');
  const proposals = useLoad(book.proposals, [], 'proposals');
  const claims = useLoad(book.claims, [], 'claims');
  // Undefined until the policies have data. An empty array is truthy, so a client without policies
  // still gets a claims list, an empty one, instead of staying unknown.
  const held = policies.data?.filter(isOwn);
  return {
    policies: { ...policies, data: held },
    proposals: { ...proposals, data: proposals.data?.filter(isOwn) },
    // Found through the policies: unknown while either is.
    claims: {
      ...claims,
      data: held && claims.data?.filter(({ policy_id }) => held.some(({ id }) => id === policy_id)),
      error: claims.error ?? policies.error,
      // Policies are fetched again only if they are missing: `held`, once there, is a plain value
      // that Promise.all passes through.
      reload: async () => void (await Promise.all([held ?? policies.reload(), claims.reload()])),
    },
  };
}

interface Props {
  portal: BookPortal;
  records: ReturnType<typeof useClientRecords>;
}

export function ClientRelatedRecords({ portal, records: { policies, proposals, claims } }: Props) {
  const { t, td, date } = useTranslation();
  // The cast takes the place of the router's own type check, so a misspelt segment still compiles.
  const to = (href: string) => `/${portal}/${href}` as Href;
  // A list without data keeps its bare title, while a loaded empty one ends in "(0)".
  const counted = (title: string, { data }: { readonly data?: readonly unknown[] }) =>
    data ? `${title} (${data.length})` : title;
  return (
    <>
      <RecordSection
        title={counted(t('policies'), policies)}
        loadingLabel={t('policiesLoading')}
        none={t('policiesEmpty')}
        records={policies}
        row={(policy) => ({
          icon: 'file-text',
          title: `${policy.policy_number ?? t('pdPolicy')} · ${policy.carrier_name ?? '—'}`,
          subtitle: `${fcfa(policy.premium_minor)} · ${date(policy.coverage_ends_at)}`,
          status: td(`policyStatus_${policy.status}`, policy.status),
          to: to(`policies/${policy.id}`),
        })}
      />
      <RecordSection
        title={counted(t('ptProposals'), proposals)}
        none={t('ptNoProposals')}
        records={proposals}
        row={(proposal) => ({
          icon: 'signature',
          title: proposal.proposal_number ?? '—',
          subtitle: joined(proposal.carrier_name, proposal.total_minor != null && fcfa(proposal.total_minor)),
          status: td(`proposalStatus_${proposal.status}`, proposal.status),
          to: to('proposals'),
        })}
      />
      <RecordSection
        title={counted(t('claims'), claims)}
        loadingLabel={t('claimsLoading')}
        none={t('pdNoClaimsBook')}
        records={claims}
        row={(claim) => ({
          icon: 'shield-alert',
          title: claim.claim_number ?? '—',
          subtitle: joined(claim.policy_number, claim.submitted_at && date(claim.submitted_at)),
          status: td(`claimStatus_${claim.status}`, claim.status),
          to: to(`claims/${claim.id}`),
        })}
      />
    </>
  );
}
