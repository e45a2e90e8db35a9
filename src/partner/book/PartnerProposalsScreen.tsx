import type { Href } from 'expo-router';
import type { CommissionRecord, PartnerProposal } from '@/core/api/partnerBook';
import { num } from '@/core/domain/num';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { PortalTabBar } from '@/runtime/portal/PortalTabBar';
import type { PortalTab } from '@/runtime/portal/portalTabs';
import { useLoad } from '@/ui/data/useLoad';
import { byDate, byNumber, byText } from '@/ui/filters/comparators';
import { periodMatcher } from '@/ui/filters/periods';
import type { Matchers, Sorters } from '@/ui/filters/runList';
import { optionsFrom, periodSection, sortSection } from '@/ui/filters/sections';
import { ListScreen } from '@/ui/list/ListScreen';
import { saleCommissionLine } from '../commissions/SaleCommissionCard';
import { joined } from '../joined';

interface Props {
  portal: 'agent' | 'broker';
  tabs: readonly PortalTab[];
  load: () => Promise<readonly PartnerProposal[]>;
  loadCommissions?: () => Promise<readonly CommissionRecord[]>;
}

const dateOf = ({ submitted_at, created_at }: PartnerProposal) => submitted_at ?? created_at;

const MATCHERS: Matchers<PartnerProposal> = {
  status: (proposal, status) => proposal.status === status,
  carrier: (proposal, name) => proposal.carrier_name === name,
  line: (proposal, line) => proposal.line_code === line,
  submitted: periodMatcher(dateOf),
};

const SORTERS: Sorters<PartnerProposal> = {
  recent: byDate(dateOf),
  oldest: byDate(dateOf, 'asc'),
  amount: byNumber(({ total_minor }) => num(total_minor)),
  name: byText(({ customer_name }) => customer_name),
};

/** The applications that a partner made for clients. */
export function PartnerProposalsScreen({ portal, tabs, load, loadCommissions }: Props) {
  const translator = useTranslation();
  const { t, td, date } = translator;
  const proposals = useLoad(load, [], 'proposals');
  const commissions = useLoad(async () => (await loadCommissions?.().catch(() => [])) ?? null);
  const rows = proposals.data ?? [];
  const choice = (key: string, title: string, options: ReturnType<typeof optionsFrom>) => ({
    key,
    title,
    single: false,
    options,
  });

  /** To what became of it, else to whom it is for. */
  const target = ({ policy_id, customer_id }: PartnerProposal) => {
    if (policy_id) return `/${portal}/policies/${policy_id}` as Href;
    return customer_id ? (`/${portal}/clients/${customer_id}` as Href) : undefined;
  };

  return (
    <ListScreen
      list={`${portal}.proposals`}
      title={t('ptProposals')}
      subtitle={t('ptProposalsSubtitle')}
      records={proposals}
      loadingLabel={t('ptProposalsLoading')}
      noneTitle={t('ptNoProposals')}
      noneMessage={t('ptNoProposalsBody')}
      bar={<PortalTabBar tabs={tabs} />}
      sections={[
        choice(
          'status',
          t('pcStatus'),
          optionsFrom(rows, ({ status }) => ({
            value: status,
            label: td(`proposalStatus_${status}`, status),
          })),
        ),
        choice(
          'carrier',
          t('fltInsurer'),
          optionsFrom(rows, ({ carrier_name }) => ({ value: carrier_name })),
        ),
        choice(
          'line',
          t('fltProductFamily'),
          optionsFrom(rows, ({ line_code }) => ({
            value: line_code,
            label: td(`line_${line_code}`, line_code),
          })),
        ),
        periodSection(t, 'submitted'),
        sortSection(t, [
          { value: 'recent', label: t('fltSortRecent') },
          { value: 'oldest', label: t('fltSortOldest') },
          { value: 'amount', label: t('fltSortAmountHigh') },
          { value: 'name', label: t('fltSortName') },
        ]),
      ]}
      matchers={MATCHERS}
      sorters={SORTERS}
      search={({ proposal_number, customer_name, carrier_name, line_code, status }) => [
        proposal_number,
        customer_name,
        carrier_name,
        line_code,
        status,
      ]}
      amount={({ total_minor }) => total_minor}
      row={(proposal) => {
        const { carrier_name, carrier_logo_url, total_minor, policy_id, status } = proposal;
        const sale = { policyId: policy_id, proposalId: proposal.id };
        return {
          icon: 'signature',
          mark: carrier_name || carrier_logo_url ? { name: carrier_name, logoUrl: carrier_logo_url } : null,
          title: `${proposal.proposal_number ?? '—'} · ${proposal.customer_name ?? '—'}`,
          subtitle: joined(
            carrier_name,
            total_minor !== null && fcfa(total_minor),
            date(dateOf(proposal)),
            policy_id && saleCommissionLine(commissions.data ?? undefined, sale, translator),
          ),
          status: td(`proposalStatus_${status}`, status),
          to: target(proposal),
        };
      }}
    />
  );
}
