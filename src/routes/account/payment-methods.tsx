/*
 * Shows the payment methods that can be read out of the user's own payments; nothing is added or
 * edited here. The payments are fetched page by page, turned into one summary per method, and
 * drawn as cards. With no methods, the empty state leads to the payment history instead.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { PaymentsApi } from '@/core/api/payments';
import { networkName } from '@/core/domain/receipts';
import { allPages } from '@/core/page';
import {
  maskedPhone,
  methodsFromPayments,
  type PaymentMethodSummary,
} from '@/features/account/settings/paymentMethods';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * Limit handed to allPages. The summaries are built just from the payments it returns, so a method
 * used only in payments beyond those does not appear.
 */
const MAX_PAGES = 5;

export default function PaymentMethods() {
  const { t } = useTranslation();
  // The conversion runs inside the loader, so the load state already holds methods and not
  // payments, and the empty state depends on there being no method. Pulling to refresh repeats
  // both steps.
  const methods = useLoad(
    async () => methodsFromPayments(await allPages(PaymentsApi.list, MAX_PAGES)),
    [],
    'payments',
  );

  return (
    <Screen onRefresh={methods.reload}>
      <BrandHeader title={t('payMethodsTitle')} subtitle={t('payMethodsSubtitle')} />
      <StaleNote record={methods} />
      <StatePanel
        {...methods}
        emptyTitle={t('payMethodsEmpty')}
        emptyMessage={t('payMethodsEmptyBody')}
        emptyAction={t('payMethodsHistory')}
        onEmptyAction={() => router.push('/payments')}
      >
        {(list) => (
          <HeadedSection title={t('payMethodsMobileMoney')}>
            {list.map((method, index) => (
              <MethodCard key={method.key} method={method} latest={index === 0} />
            ))}
          </HeadedSection>
        )}
      </StatePanel>
      <Banner icon="info" tint="neutral" title={t('payMethodsNoteTitle')} body={t('payMethodsNoteBody')} />
    </Screen>
  );
}

/**
 * The caller sets latest for the first entry of the list, so methodsFromPayments has to put the
 * most recently used method first.
 */
function MethodCard({ method, latest }: { method: PaymentMethodSummary; latest: boolean }) {
  const { t, date } = useTranslation();
  // At most one chip is drawn, and latest goes before succeeded: a method that is both shows as
  // last used, and one that is neither has no chip.
  const { provider, phone, count, last, succeeded } = method;
  const network = networkName(provider);
  const number = maskedPhone(phone);
  // The date is added just when there is a last use: a count of 3 without a date gives the count
  // wording alone, with no separator after it.
  const used = [t('payMethodsUsed', { n: count }), last && date(last)].filter(Boolean).join(' · ');

  // The tint test ignores case and matches anywhere in the provider. A missing provider is tested
  // as an empty string and gets blue. The accessible view joins the texts into one element,
  // announced by network and number.
  return (
    <Card style={styles.card}>
      <TintedIcon icon="smartphone" tint={/orange/i.test(provider ?? '') ? 'gold' : 'blue'} />
      <View accessible aria-label={`${network} ${number}`} style={styles.texts}>
        <View style={styles.network}>
          <Text type="label" style={styles.name}>
            {network}
          </Text>
          {latest ? (
            <StatusChip label={t('payMethodsLastUsed')} tone="success" />
          ) : (
            succeeded && <StatusChip label={t('payMethodsVerified')} tone="info" />
          )}
        </View>
        <Text>{number}</Text>
        <Text type="meta" color={colors.neutral600}>
          {used}
        </Text>
      </View>
    </Card>
  );
}

/**
 * The icon is aligned to the top because the texts beside it take several lines.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'flex-start' },
  texts: { flex: 1, gap: space.x1 },
  network: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.x2 },
  // The state goes below a name that it would break.
  name: { flexGrow: 1, flexShrink: 1 },
});
