import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { environmentConfig } from '@/core/environment';
import { useTranslation } from '@/i18n/useTranslation';
import { useRuntime } from '@/runtime/useRuntime';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

const LOOKS = {
  OPERATIONAL: { tone: 'success', tint: 'green' },
  DEGRADED: { tone: 'warning', tint: 'gold' },
  other: { tone: 'danger', tint: 'red' },
} as const;

export default function SystemStatus() {
  const { t } = useTranslation();
  const services = useRuntime((state) => state.bootstrap?.services) ?? [];
  const [busy, setBusy] = useState(false);

  const check = async () => {
    setBusy(true);
    await useRuntime.getState().check();
    setBusy(false);
  };
  useEffect(() => {
    void useRuntime.getState().check();
  }, []);

  return (
    <Screen>
      <BrandHeader title={t('statusTitle')} subtitle={t('statusSubtitle')} />
      <Card style={styles.row}>
        <TintedIcon icon="activity" />
        <View style={styles.texts}>
          <Text type="cardTitle">Velmora mobile</Text>
          <Text type="meta" color={colors.neutral600}>
            {t('statusVersion', {
              version: environmentConfig.appVersion,
              channel: environmentConfig.releaseChannel,
            })}
          </Text>
        </View>
      </Card>
      {services.length > 0 && (
        <Card>
          <Text type="cardTitle" role="heading" aria-level={2}>
            {t('statusTitle')}
          </Text>
          {services.map(({ key, status, message }, index) => {
            const look = LOOKS[status as keyof typeof LOOKS] ?? LOOKS.other;
            return (
              <View key={key} style={[styles.row, index > 0 && styles.divided]}>
                <TintedIcon icon="server" tint={look.tint} />
                <View style={styles.texts}>
                  <Text type="label">{inTitleCase(key)}</Text>
                  {Boolean(message) && (
                    <Text type="meta" color={colors.neutral600}>
                      {message}
                    </Text>
                  )}
                </View>
                <View>
                  <StatusChip label={status ?? ''} tone={look.tone} />
                </View>
              </View>
            );
          })}
        </Card>
      )}
      <Button
        label={t('statusRefresh')}
        variant="secondary"
        icon="refresh-cw"
        loading={busy}
        onPress={check}
      />
      <Banner icon="info" tint="neutral" body={t('statusDisclaimer')} />
    </Screen>
  );
}

const inTitleCase = (key: string) =>
  key.replaceAll('_', ' ').replace(/(^|\s)\S/g, (start) => start.toUpperCase());

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  divided: { borderTopWidth: 1, borderTopColor: colors.neutral200, paddingTop: space.x3 },
  texts: { flex: 1 },
});
