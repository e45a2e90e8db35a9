import { router, useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { ReportedFields } from '@/auth/ReportedFields';
import { AccountApi, type DeviceRecord } from '@/core/api/account';
import { useTranslation } from '@/i18n/useTranslation';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { useListRecord } from '@/ui/detail/useListRecord';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function DeviceDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const revocation = useAction();
  const revoke = () =>
    revocation.run(() => AccountApi.revokeDevice(id), {
      ask: { title: t('devRevoke'), body: t('devRevokeConfirm'), confirm: t('devRevoke'), danger: true },
      after: () => router.back(),
    });

  return (
    <DetailScreen
      title={t('devDetailTitle')}
      record={useListRecord(AccountApi.devices, id, 'devices')}
      missingTitle={t('devDetailMissing')}
      missingMessage={t('devEmptyBody')}
    >
      {(device) => (
        <Card>
          <DeviceFacts device={device} />
          <ActionError error={revocation.error} />
          {device.current ? (
            <Text color={colors.neutral600}>{t('devCurrentHint')}</Text>
          ) : (
            <Button variant="danger" label={t('devRevoke')} loading={revocation.running} onPress={revoke} />
          )}
        </Card>
      )}
    </DetailScreen>
  );
}

function DeviceFacts({ device }: { device: DeviceRecord }) {
  const { t, date } = useTranslation();
  const { platform, os_version, first_seen_at, last_seen_at } = device;
  return (
    <>
      <View style={styles.head}>
        <TintedIcon icon="smartphone" tint={device.current ? 'green' : 'neutral'} />
        <View style={styles.names}>
          <Text type="cardTitle">{device.name}</Text>
          {device.current && <StatusChip label={t('devThis')} tone="success" />}
        </View>
      </View>
      <ReportedFields
        fields={[
          [t('devFieldPlatform'), [platform, os_version].filter(Boolean).join(' ')],
          [t('devFieldModel'), device.model],
          [t('devFieldApp'), device.app_version],
          [t('devFieldFirstSeen'), first_seen_at && date(first_seen_at, true)],
          [t('devFieldLastSeen'), date(last_seen_at, true)],
          [t('devFieldLastAuth'), device.last_auth_method],
          [t('devFieldLocation'), device.approx_location],
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  names: { flex: 1, gap: space.x1 },
});
