/*
 * Lists payments under a title, one row each, and a tap on a row leads to that payment's own
 * screen. It takes a finished list and has no loading or error state, so the caller must have the
 * payments already.
 */
import { StyleSheet, View } from 'react-native';
import type { CarrierPayment } from '@/core/api/carrierWorkspace';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { RecordRow } from '@/ui/kit/RecordRow';
import { SectionTitle } from '@/ui/kit/SectionTitle';
import { ListRows } from '@/ui/list/ListRows';
import { space } from '@/ui/theme';
import { useCode } from './useCode';

/** What was paid for one application. */
export function PaymentRows({ title, payments }: { title: string; payments: readonly CarrierPayment[] }) {
  const { date } = useTranslation();
  const code = useCode();
  // Empty parts are filtered out before joining, so the dot stands only between two texts. A
  // payment without a provider text shows just its amount, with no dot left hanging.
  return (
    <View style={styles.section}>
      <SectionTitle title={title} />
      <ListRows
        apart={false}
        rows={payments}
        keyOf={({ id }) => id}
        draw={({ id, amount_minor, provider, reconciliation_status, created_at, status }) => (
          <RecordRow
            icon="hand-coins"
            title={[fcfa(amount_minor), code(provider)].filter(Boolean).join(' · ')}
            subtitle={[code(reconciliation_status), date(created_at)].filter(Boolean).join(' · ')}
            status={code(status)}
            to={{ pathname: '/carrier/payments/[id]', params: { id } }}
          />
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: space.x3 } });
