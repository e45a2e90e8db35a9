import type { Href } from 'expo-router';
import { type BookPortal, PartnerBook } from '@/core/api/partnerBook';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { Card } from '@/ui/kit/Card';
import { RecordRow, type RecordRowProps } from '@/ui/kit/RecordRow';
import { Section } from '@/ui/kit/Section';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { joined } from '../joined';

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
      <Records
        title={t('policies')}
        empty={t('policiesEmpty')}
        rows={data.policies.map((policy) => ({
          id: policy.id,
          icon: 'file-text',
          title: `${policy.policy_number ?? t('pdPolicy')} · ${policy.carrier_name ?? '—'}`,
          subtitle: `${fcfa(policy.premium_minor)} · ${date(policy.coverage_ends_at)}`,
          status: td(`policyStatus_${policy.status}`, policy.status),
          to: to(`policies/${policy.id}`),
        }))}
      />
      <Records
        title={t('ptProposals')}
        empty={t('ptNoProposals')}
        rows={data.proposals.map((proposal) => ({
          id: proposal.id,
          icon: 'signature',
          title: proposal.proposal_number ?? '—',
          subtitle: joined(proposal.carrier_name, proposal.total_minor != null && fcfa(proposal.total_minor)),
          status: td(`proposalStatus_${proposal.status}`, proposal.status),
          to: to('proposals'),
        }))}
      />
      <Records
        title={t('claims')}
        empty={t('pdNoClaimsBook')}
        rows={data.claims.map((claim) => ({
          id: claim.id,
          icon: 'shield-alert',
          title: claim.claim_number ?? '—',
          subtitle: joined(claim.policy_number, claim.submitted_at && date(claim.submitted_at)),
          status: td(`claimStatus_${claim.status}`, claim.status),
          to: to(`claims/${claim.id}`),
        }))}
      />
    </>
  );
}

interface RecordsProps {
  title: string;
  empty: string;
  rows: readonly (RecordRowProps & { id: string })[];
}

const Records = ({ title, empty, rows }: RecordsProps) => (
  <Section title={`${title} (${rows.length})`}>
    <Card>
      {rows.length === 0 && <Text color={colors.neutral600}>{empty}</Text>}
      {rows.map(({ id, ...row }) => (
        <RecordRow key={id} {...row} />
      ))}
    </Card>
  </Section>
);
