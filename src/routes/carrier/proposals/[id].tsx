/*
 * Shows one proposal together with the payments and issuance cases that belong to it. The proposal
 * is found by the route's id, and its reference is then the key for the other two, so they depend
 * on the first load. `together` joins the three into the one record the screen watches, while the
 * payment and issuance sections also receive their own load.
 */
import { useLocalSearchParams } from 'expo-router';
import { CarrierWorkspaceApi } from '@/core/api/carrierWorkspace';
import { proposalStatusInfo } from '@/core/domain/statuses';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { useCasesOf, usePaymentsOf } from '@/partner/carrier/joinedRecords';
import { PaymentSection } from '@/partner/carrier/PaymentSection';
import { useCode, useLineName } from '@/partner/carrier/useCode';
import { RecordSection } from '@/partner/RecordSection';
import { together } from '@/partner/together';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { DetailSection } from '@/ui/detail/DetailSection';
import { UnavailableSection } from '@/ui/detail/UnavailableSection';
import { useListRecord } from '@/ui/detail/useListRecord';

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
  // Has to come before the two lookups below, which take their key from it.
  const record = useListRecord(CarrierWorkspaceApi.proposals, id, 'proposals');
  // Undefined until the proposal is there, and also for a proposal without a reference. The hooks
  // below are still called on each render, as React demands, so they must accept a missing
  // reference.
  const reference = record.data?.reference;
  const payments = usePaymentsOf(reference);
  // Its section is left out only for a list known to be empty. While there is no data,
  // `cases.data?.length` is undefined, which is not 0, so the section stays and can show how its
  // load stands.
  const cases = useCasesOf(reference);

  // "No payment yet" is passed only when there is a reference to look payments up by; without one,
  // nothing was asked and the page does not claim that none exist. The quote status is checked
  // before its key is built, so no `quoteStatus_undefined` is looked up.
  return (
    <DetailScreen
      partner
      title={t('cdProposalTitle')}
      subtitle={(proposal) => proposal.reference ?? ''}
      record={together(record, payments, cases)}
      loadingLabel={t('caLoadingProposals')}
    >
      {(proposal) => (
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
          <PaymentSection
            title={t('cdPayment')}
            payments={payments}
            none={reference ? t('cdNoPaymentYet') : undefined}
          />
          {cases.data?.length !== 0 && (
            <RecordSection
              title={t('cdIssuance')}
              records={cases}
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
