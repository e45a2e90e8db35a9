/*
 * Lists the proposals made to a carrier, with filters, search and a total of premiums. Two small
 * helpers, one for the product's name and one for the status label, serve the filter, the search
 * and the rows alike, so a user can search for just the words that a row shows.
 */
import { type CarrierProposal, CarrierWorkspaceApi } from '@/core/api/carrierWorkspace';
import { num } from '@/core/domain/num';
import { proposalStatusInfo } from '@/core/domain/statuses';
import { localized } from '@/core/domain/text';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { joined } from '@/partner/joined';
import { useLoad } from '@/ui/data/useLoad';
import { ListScreen } from '@/ui/list/ListScreen';

export default function CarrierProposals() {
  return (
    <CarrierGate module="proposals">
      <Proposals />
    </CarrierGate>
  );
}

function Proposals() {
  const { t, date, language } = useTranslation();
  // The product filter compares this localized name, not an id: two products with the same name in
  // the current language fall under one choice.
  const productOf = ({ product }: CarrierProposal) => localized(product, language);
  const status = (code?: string | null) => proposalStatusInfo(code, language).label;
  return (
    <ListScreen
      list="carrier.proposals"
      title={t('caQuotesProposals')}
      subtitle={t('caProposalsSubtitle')}
      records={useLoad(CarrierWorkspaceApi.proposals, [], 'proposals')}
      loadingLabel={t('caLoadingProposals')}
      noneTitle={t('caNoProposals')}
      noneMessage={t('caNoProposalsBody')}
      placeholder={t('fltSearchQueue')}
      spec={{
        // The filter works on the raw status; `statusLabel` only words it.
        status: (proposal) => proposal.status,
        statusLabel: status,
        dims: [
          { key: 'product', title: t('fltProductLine'), get: (proposal) => ({ value: productOf(proposal) }) },
        ],
        // A proposal never submitted is dated by its creation: with no `submitted_at` and a
        // `created_at` of 3 May it counts as 3 May. The row's subtitle uses the same fallback, so
        // change both together.
        date: ({ submitted_at, created_at }) => submitted_at ?? created_at,
        dateTitle: t('fltReceived'),
        // The same getter serves the total, which counts a premium whatever the proposal's status.
        amount: ({ premium_minor }) => num(premium_minor),
        name: ({ customer_name }) => customer_name,
      }}
      amount={({ premium_minor }) => num(premium_minor)}
      search={(proposal) => [
        proposal.reference,
        proposal.customer_name,
        productOf(proposal),
        status(proposal.status),
      ]}
      row={(proposal) => ({
        icon: 'file-pen-line',
        title: joined(proposal.reference, proposal.customer_name),
        subtitle: joined(
          productOf(proposal),
          fcfa(proposal.premium_minor),
          date(proposal.submitted_at ?? proposal.created_at),
        ),
        status: status(proposal.status),
        to: { pathname: '/carrier/proposals/[id]', params: { id: proposal.id } },
      })}
    />
  );
}
