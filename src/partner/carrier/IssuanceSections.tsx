/*
 * Lays out the case, its proposal, its payments and its approvals for somebody who is about to
 * decide. The records come in as props with their load states, so nothing is fetched by this
 * component itself. Payments have two separate warnings: one for a list that is known to be empty,
 * and one for a list in which no payment has succeeded.
 */
import type { CarrierWorkItem } from '@/core/api/carrier';
import type { CarrierProposal } from '@/core/api/carrierWorkspace';
import { listOf } from '@/core/domain/json';
import { proposalStatusInfo } from '@/core/domain/statuses';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { InlineState } from '@/ui/data/InlineState';
import { DetailHistory } from '@/ui/detail/DetailHistory';
import { DetailSection } from '@/ui/detail/DetailSection';
import { UnavailableSection } from '@/ui/detail/UnavailableSection';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { joined } from '../joined';
import { isDecidable } from './issuanceRights';
import type { usePaymentsOf, useProposalOf } from './joinedRecords';
import { PaymentSection } from './PaymentSection';
import { useCode, useLineName } from './useCode';

interface Props {
  item: CarrierWorkItem;
  proposal: ReturnType<typeof useProposalOf>;
  /**
   * Held apart from the case, so the number can be shown without the case being read again.
   */
  payments: ReturnType<typeof usePaymentsOf>;
  /** Given by an approval a moment ago. */
  policyNumber: string | null;
}

/** What somebody checks before they issue a policy. */
export function IssuanceSections({ item, proposal, payments, policyNumber }: Props) {
  const { t, date, language } = useTranslation();
  const code = useCode();
  const lineName = useLineName();
  // Stands in as an empty list until payments arrive, so an empty paid does not prove that nothing
  // was paid. The warning that no payment is verified therefore looks at payments.data itself,
  // which must be a list of length 0, and also needs a case reference. In other cases
  // PaymentSection is drawn.
  const paid = payments.data ?? [];
  // One success is enough: FAILED, PENDING, SUCCEEDED counts as paid. False can also mean that
  // there are no payments or none loaded yet, which is why the warning below checks the length as
  // well, and shows only while the case can still be decided.
  const isPaid = paid.some(({ status }) => status === 'SUCCEEDED');
  // A function, because these rows can only be made once there is a proposal; until then the
  // section gets an empty list. The const assertion keeps each row a pair of label and value
  // instead of a loose array.
  const factsOf = (known: CarrierProposal) =>
    [
      [t('cdCustomer'), known.customer_name],
      [t('cdProduct'), known.product],
      [t('cdLine'), lineName(known.line_code)],
      [t('cdStatus'), proposalStatusInfo(known.status, language).label],
      [t('cdTotalPremium'), fcfa(known.premium_minor)],
    ] as const;
  // Approvals are keyed by their position, so a key stays with its entry only as long as new ones
  // are added at the end.
  return (
    <>
      <DetailSection
        title={t('cdSummary')}
        rows={[
          [t('cdReference'), item.reference],
          [t('cdStatus'), code(item.status)],
          [t('cdStage'), code(item.stage)],
          [t('cdSubject'), item.subject],
          [t('cdInsurer'), item.carrier_name],
          [t('cdSubmitted'), date(item.submitted_at)],
          [t('cdPolicyNumber'), policyNumber],
        ]}
      />
      <DetailSection title={t('cdProposalContext')} rows={proposal.data ? factsOf(proposal.data) : []}>
        <InlineState record={proposal} loadingLabel={t('caLoadingProposals')} empty={t('dtNotAvailableYet')}>
          {({ id, reference }) => (
            <RecordRow
              icon="file-text"
              title={t('cdOpenProposal')}
              subtitle={reference}
              to={{ pathname: '/carrier/proposals/[id]', params: { id } }}
            />
          )}
        </InlineState>
      </DetailSection>

      {payments.data?.length === 0 && item.reference ? (
        <DetailSection title={t('cdPaymentVerification')}>
          <Text color={colors.warningText}>{t('cdNoVerifiedPayment')}</Text>
        </DetailSection>
      ) : (
        <PaymentSection title={t('cdPaymentVerification')} payments={payments} />
      )}
      {isDecidable(item) && paid.length > 0 && !isPaid && (
        <Text color={colors.warningText}>{t('cdPaymentNotSucceeded')}</Text>
      )}

      <DetailHistory
        title={t('cdApprovals')}
        items={listOf(item.approvals).map(({ role, decision, decided_at, actor_name }, index) => ({
          key: String(index),
          when: decided_at,
          text: joined(code(role), code(decision)),
          by: actor_name,
        }))}
      />
      <UnavailableSection title={t('cdCoverDocsWording')} />
    </>
  );
}
