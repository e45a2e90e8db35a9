import { router, useLocalSearchParams, useNavigation } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { ReportedFields } from '@/auth/ReportedFields';
import { AccountApi, type DeviceRecord } from '@/core/api/account';
import { useTranslation } from '@/i18n/useTranslation';
import { ask } from '@/platform/dialogs';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { StatePanel } from '@/ui/data/StatePanel';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function DeviceDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const navigation = useNavigation();
  const device = useLoad(() => findDevice(id), [id]);
  const revocation = useAction();

  const revoke = async () => {
    const isSure = await ask({
      title: t('devRevoke'),
      body: t('devRevokeConfirm'),
      confirm: t('devRevoke'),
      cancel: t('cancel'),
      danger: true,
    });
    if (!isSure) return;
    await revocation.run(async () => {
      await AccountApi.revokeDevice(id);
      if (navigation.isFocused()) router.back();
    });
  };

  return (
    <Screen>
      <BrandHeader title={t('devDetailTitle')} />
      {Boolean(revocation.error) && <ErrorCard error={revocation.error} fallback={t('errGeneric')} />}
      <StatePanel
        {...device}
        isEmpty={(found) => found === null}
        emptyTitle={t('devDetailMissing')}
        emptyMessage={t('devEmptyBody')}
      >
        {(found) =>
          found && (
            <Card>
              <DeviceFacts device={found} />
              {found.current ? (
                <Text color={colors.neutral600}>{t('devCurrentHint')}</Text>
              ) : (
                <Button
                  variant="danger"
                  label={t('devRevoke')}
                  loading={revocation.running}
                  onPress={revoke}
                />
              )}
            </Card>
          )
        }
      </StatePanel>
    </Screen>
  );
}

const findDevice = async (id: string) =>
  (await AccountApi.devices()).find((device) => String(device.id) === id) ?? null;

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
