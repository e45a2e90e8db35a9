import { useLocalSearchParams } from 'expo-router';
import { proposalStatusInfo } from '@/core/domain/statuses';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { loadProposal } from '@/partner/carrier/joinedRecords';
import { PaymentSection } from '@/partner/carrier/PaymentSection';
import { useCode, useLineName } from '@/partner/carrier/useCode';
import { RecordSection } from '@/partner/RecordSection';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { DetailSection } from '@/ui/detail/DetailSection';
import { UnavailableSection } from '@/ui/detail/UnavailableSection';

export default function CarrierProposalDetail() {
  return (
    <CarrierGate module="proposals">
      <Proposal />
    </CarrierGate>
  );
}

function Proposal() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td, date, language } = useTranslation();
  const code = useCode();
  const lineName = useLineName();
  const record = useLoad(() => loadProposal(id), [id], ['proposals', 'issuance']);

  return (
    <DetailScreen
      partner
      title={t('cdProposalTitle')}
      subtitle={(shown) => shown.proposal.reference ?? ''}
      record={record}
      loadingLabel={t('caLoadingProposals')}
    >
      {({ proposal, cases, payments }) => (
        <>
          <DetailSection
            title={t('cdSummary')}
            rows={[
              [t('cdReference'), proposal.reference],
              [t('cdStatus'), proposalStatusInfo(proposal.status, language).label],
              [t('cdSubmitted'), proposal.submitted_at && date(proposal.submitted_at)],
              [t('cdCreated'), date(proposal.created_at)],
            ]}
          />
          <DetailSection title={t('cdCustomer')} rows={[[t('cdName'), proposal.customer_name]]} />
          <DetailSection
            title={t('cdRiskProduct')}
            rows={[
              [t('cdProduct'), proposal.product],
              [t('cdLine'), lineName(proposal.line_code)],
              [
                t('cdQuoteStatus'),
                proposal.quote_status && td(`quoteStatus_${proposal.quote_status}`, proposal.quote_status),
              ],
            ]}
          />
          <DetailSection
            title={t('cdPremium')}
            rows={[[t('cdTotalPremium'), fcfa(proposal.premium_minor)]]}
          />
          <PaymentSection title={t('cdPayment')} payments={payments} none={t('cdNoPaymentYet')} />
          {cases.length > 0 && (
            <RecordSection
              title={t('cdIssuance')}
              rows={cases}
              row={(item) => ({
                icon: 'file-check',
                title: item.reference ?? '',
                subtitle: date(item.submitted_at),
                status: code(item.status),
                to: { pathname: '/carrier/issuance/[id]', params: { id: item.id } },
              })}
            />
          )}
          <UnavailableSection title={t('cdIntermediaryDisclosuresDocs')} />
        </>
      )}
    </DetailScreen>
  );
}
