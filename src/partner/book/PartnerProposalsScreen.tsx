/*
 * Lists the proposals a partner made, with filters, orders, search and a link from each row.
 * ListScreen gets the loaded proposals and a set of functions that each read one proposal, so a
 * new filter or order is one more entry in `spec`. Commissions are loaded separately and only add
 * a piece of text to rows that already have a policy. The date filter, both date orders and the
 * date in the row share one function, so that they agree on which day a proposal belongs to.
 */
import type { Href } from 'expo-router';
import {
  type BookPortal,
  type CommissionRecord,
  PartnerBook,
  type PartnerProposal,
} from '@/core/api/partnerBook';
import { num } from '@/core/domain/num';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { PortalTabBar } from '@/runtime/portal/PortalTabBar';
import type { PortalTab } from '@/runtime/portal/portalTabs';
import { useLoad } from '@/ui/data/useLoad';
import { byDate, byNumber, byText } from '@/ui/filters/comparators';
import { ListScreen } from '@/ui/list/ListScreen';
import { saleCommissionLine } from '../commissions/SaleCommissionCard';
import { joined } from '../joined';

interface Props {
  portal: BookPortal;
  tabs: readonly PortalTab[];
  loadCommissions?: () => Promise<readonly CommissionRecord[]>;
}

/**
 * A proposal that was never submitted counts by the day it was made: with `submitted_at` null and
 * `created_at` on 3 March, it is sorted, filtered and shown as 3 March.
 */
const dateOf = ({ submitted_at, created_at }: PartnerProposal) => submitted_at ?? created_at;

/** The applications that a partner made for clients. */
export function PartnerProposalsScreen({ portal, tabs, loadCommissions }: Props) {
  const translator = useTranslation();
  const { t, td, date } = translator;
  const proposals = useLoad(PartnerBook[portal].proposals, [], 'proposals');
  // These stay out of `records`, so the list does not wait for them. Null stands for a portal
  // without a loader; the row turns it back into undefined before it asks for the commission text.
  const commissions = useLoad(
    async () => (await loadCommissions?.()) ?? null,
    [loadCommissions],
    'commissions',
  );
  const status = (code?: string | null) => td(`proposalStatus_${code}`, code);

  /** To what became of it, else to whom it is for. */
  const target = ({ policy_id, customer_id }: PartnerProposal) => {
    // The policy goes first when both ids are there: policy 7 for customer 3 opens `policies/7`,
    // not `clients/3`. With neither id the result is undefined, and the row has nowhere to lead.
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
      spec={{
        // The filter works on the raw code, and `statusLabel` supplies the words for it. The
        // product line below does the same with `value` and `label`, so a choice does not depend
        // on the language.
        status: (proposal) => proposal.status,
        statusLabel: status,
        dims: [
          { key: 'carrier', title: t('fltInsurer'), get: ({ carrier_name }) => ({ value: carrier_name }) },
          {
            key: 'line',
            title: t('fltProductFamily'),
            get: ({ line_code }) => ({ value: line_code, label: td(`line_${line_code}`, line_code) }),
          },
        ],
        date: dateOf,
        dateKey: 'submitted',
        orders: [
          ['recent', 'fltSortRecent', byDate(dateOf)],
          ['oldest', 'fltSortOldest', byDate(dateOf, 'asc')],
          ['amount', 'fltSortAmountHigh', byNumber(({ total_minor }) => num(total_minor))],
          ['name', 'fltSortName', byText(({ customer_name }) => customer_name)],
        ],
      }}
      search={(proposal) => [
        proposal.proposal_number,
        proposal.customer_name,
        proposal.carrier_name,
        proposal.line_code,
        proposal.status,
      ]}
      amount={({ total_minor }) => total_minor}
      row={(proposal) => {
        // Either a name or a logo is enough for a mark; only when both are absent is it null.
        const { carrier_name, carrier_logo_url, total_minor, policy_id } = proposal;
        // The sale is named by both ids, but its commission text is asked for only once there is a
        // policy. Before that, `policy_id &&` passes the absent id itself to joined, just as a
        // null total passes false.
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
          status: status(proposal.status),
          to: target(proposal),
        };
      }}
    />
  );
}
