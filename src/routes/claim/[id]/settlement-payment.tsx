import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { ClaimsApi } from '@/core/api/claims';
import { SettlementPanel } from '@/features/claims/SettlementPanel';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { useLoad } from '@/ui/data/useLoad';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';

export default function SettlementPayment() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td } = useTranslation();
  const offer = useLoad(() => ClaimsApi.settlement(id), [id]);
  return (
    <Screen onRefresh={offer.reload}>
      <BrandHeader title={t('settlePayTitle')} subtitle={t('settlePaySubtitle')} />
      <SettlementPanel offer={offer}>
        {(held) => (
          <Card>
            <View style={styles.heading}>
              <Text type="cardTitle" style={styles.title}>
                {t('settleTracking')}
              </Text>
              <StatusChip
                label={
                  held.payment_status
                    ? td(`payoutStatus_${held.payment_status}`, held.payment_status)
                    : t('settlePayNotAvailable')
                }
                tone={held.payment_status === 'PAID' ? 'success' : 'warning'}
              />
            </View>
            <Text>{t('settlePayRef', { ref: held.payment_reference || t('settlePayRefPending') })}</Text>
          </Card>
        )}
      </SettlementPanel>
      <Banner icon="shield-alert" tint="gold" body={t('settlePayWarning')} />
    </Screen>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.x2 },
  title: { flexGrow: 1, flexShrink: 1 },
});
