/*
 * Shows one receivable with its amount, due date and days overdue, and links to its policy and to
 * the commissions. The record is looked up by id through the list call the receivables screen also
 * uses, so no call for a single record is made here. The days overdue are worked out while
 * drawing, and the reconciliation section holds nothing but a fixed notice.
 */
import { useLocalSearchParams } from 'expo-router';
import { BrokerApi } from '@/core/api/broker';
import { exactDaysUntil } from '@/core/domain/dates';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { PolicyRow } from '@/partner/broker/PolicyRow';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { DetailSection } from '@/ui/detail/DetailSection';
import { UnavailableSection } from '@/ui/detail/UnavailableSection';
import { useListRecord } from '@/ui/detail/useListRecord';
import { RecordRow } from '@/ui/kit/RecordRow';
import { RowsCard } from '@/ui/kit/RowsCard';
import { Section } from '@/ui/kit/Section';

/** Whole days past the due date; nothing without one. */
function daysOverdue(due?: string | null): number | null {
  // Positive while the due date lies ahead and negative once it has passed. The clock is the
  // device's, read anew on each call, so the figure can change from one draw to the next.
  const left = exactDaysUntil(due, Date.now());
  // Negating before rounding down counts full days only: -2.6 left becomes 2.6 and gives 2, and
  // -0.4 gives 0. A date 3.2 days ahead would come out as -4, which Math.max lifts to 0. The null
  // test is strict because 0 left is a real answer, due this very moment.
  return left === null ? null : Math.max(0, Math.floor(-left));
}

export default function BrokerReceivableDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td, date } = useTranslation();
  // The policy row appears only if the receivable names a policy. The commissions row is there
  // either way and passes the policy number as q, or an empty text without one.
  return (
    <DetailScreen
      partner
      title={t('brReceivables')}
      subtitle={({ customer_name }) => customer_name ?? ''}
      record={useListRecord(BrokerApi.receivables, id, 'commissions')}
    >
      {({ status, label, customer_name, policy_id, policy_number, amount_minor, due_at }) => (
        <>
          <DetailSection
            title={t('brLedgerAuthoritative')}
            rows={[
              [t('pcStatus'), td(`commissionStatus_${status}`, status)],
              [t('bkSource'), label],
              [t('agClient'), customer_name],
              [t('bkPolicyNumber'), policy_number],
              [t('bkOutstanding'), fcfa(amount_minor)],
              [t('bkDue'), date(due_at)],
              [t('bkAgeingDays'), daysOverdue(due_at)],
            ]}
          />
          <Section title={t('bkRelated')}>
            <RowsCard>
              {policy_id && <PolicyRow id={policy_id} number={policy_number} />}
              <RecordRow
                icon="coins"
                title={t('brAccruals')}
                subtitle={t('brAccrualsStatements')}
                to={{ pathname: '/broker/commissions', params: { q: policy_number ?? '' } }}
              />
            </RowsCard>
          </Section>
          <UnavailableSection title={t('bkReconciliation')} message={t('bkReconciliationPending')} />
        </>
      )}
    </DetailScreen>
  );
}
