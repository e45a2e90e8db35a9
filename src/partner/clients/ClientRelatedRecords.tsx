import type { Href } from 'expo-router';
import { type BookPortal, PartnerBook } from '@/core/api/partnerBook';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { joined } from '../joined';
import { RecordSection } from '../RecordSection';

interface Props {
  portal: BookPortal;
  customerId: string;
}

const noneIfLost = <Row,>(load: () => Promise<readonly Row[]>) => load().catch((): readonly Row[] => []);

/** What a client holds, asked for and reported with this partner. A list that does not come counts as empty. */
export function ClientRelatedRecords({ portal, customerId }: Props) {
  const { t, td, date } = useTranslation();
  const { data } = useLoad(
    async () => {
      const book = PartnerBook[portal];
      const [policies, proposals, claims] = await Promise.all([
        noneIfLost(book.policies),
        noneIfLost(book.proposals),
        noneIfLost(book.claims),
      ]);
      const held = policies.filter(({ customer_id }) => customer_id === customerId);
      return {
        policies: held,
        proposals: proposals.filter(({ customer_id }) => customer_id === customerId),
        claims: claims.filter(({ policy_id }) => held.some(({ id }) => id === policy_id)),
      };
    },
    [portal, customerId],
    ['policies', 'proposals', 'claims'],
  );
  if (!data) return null;

  const to = (href: string) => `/${portal}/${href}` as Href;
  return (
    <>
      <RecordSection
        title={`${t('policies')} (${data.policies.length})`}
        none={t('policiesEmpty')}
        rows={data.policies}
        row={(policy) => ({
          icon: 'file-text',
          title: `${policy.policy_number ?? t('pdPolicy')} · ${policy.carrier_name ?? '—'}`,
          subtitle: `${fcfa(policy.premium_minor)} · ${date(policy.coverage_ends_at)}`,
          status: td(`policyStatus_${policy.status}`, policy.status),
          to: to(`policies/${policy.id}`),
        })}
      />
      <RecordSection
        title={`${t('ptProposals')} (${data.proposals.length})`}
        none={t('ptNoProposals')}
        rows={data.proposals}
        row={(proposal) => ({
          icon: 'signature',
          title: proposal.proposal_number ?? '—',
          subtitle: joined(proposal.carrier_name, proposal.total_minor != null && fcfa(proposal.total_minor)),
          status: td(`proposalStatus_${proposal.status}`, proposal.status),
          to: to('proposals'),
        })}
      />
      <RecordSection
        title={`${t('claims')} (${data.claims.length})`}
        none={t('pdNoClaimsBook')}
        rows={data.claims}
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
