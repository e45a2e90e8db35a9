import { listOf } from '@/core/domain/json';
import { proposalStatusInfo } from '@/core/domain/statuses';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { DetailHistory } from '@/ui/detail/DetailHistory';
import { DetailSection } from '@/ui/detail/DetailSection';
import { UnavailableSection } from '@/ui/detail/UnavailableSection';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { joined } from '../joined';
import { isDecidable } from './issuanceRights';
import type { IssuanceRecord } from './joinedRecords';
import { PaymentSection } from './PaymentSection';
import { useCode, useLineName } from './useCode';

interface Props {
  record: IssuanceRecord;
  /** Given by an approval a moment ago. */
  policyNumber: string | null;
}

/** What somebody checks before they issue a policy. */
export function IssuanceSections({ record: { item, proposal, payments }, policyNumber }: Props) {
  const { t, date, language } = useTranslation();
  const code = useCode();
  const lineName = useLineName();
  const isPaid = payments.some(({ status }) => status === 'SUCCEEDED');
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
      {proposal ? (
        <DetailSection
          title={t('cdProposalContext')}
          rows={[
            [t('cdCustomer'), proposal.customer_name],
            [t('cdProduct'), proposal.product],
            [t('cdLine'), lineName(proposal.line_code)],
            [t('cdStatus'), proposalStatusInfo(proposal.status, language).label],
            [t('cdTotalPremium'), fcfa(proposal.premium_minor)],
          ]}
        >
          <RecordRow
            icon="file-text"
            title={t('cdOpenProposal')}
            subtitle={proposal.reference}
            to={{ pathname: '/carrier/proposals/[id]', params: { id: proposal.id } }}
          />
        </DetailSection>
      ) : (
        <UnavailableSection title={t('cdProposalContext')} />
      )}

      {payments.length > 0 ? (
        <PaymentSection title={t('cdPaymentVerification')} payments={payments} />
      ) : (
        <DetailSection title={t('cdPaymentVerification')}>
          <Text color={colors.warningText}>{t('cdNoVerifiedPayment')}</Text>
        </DetailSection>
      )}
      {isDecidable(item) && payments.length > 0 && !isPaid && (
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
