import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { LOGIN_TONES, loginStatus, timeOf } from '@/auth/loginActivity';
import { ReportedFields } from '@/auth/ReportedFields';
import { methodWords, useLoginEventLabel } from '@/auth/useLoginEventLabel';
import { AccountApi, type LoginEventRecord } from '@/core/api/account';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';

export default function LoginEventDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const event = useLoad(() => findEvent(id), [id]);

  return (
    <Screen>
      <BrandHeader title={t('laDetailTitle')} />
      <StatePanel
        {...event}
        isEmpty={(found) => found === null}
        emptyTitle={t('laDetailTitle')}
        emptyMessage={t('laDetailMissing')}
      >
        {(found) => found && <EventFacts event={found} />}
      </StatePanel>
    </Screen>
  );
}

const findEvent = async (id: string) =>
  (await AccountApi.loginActivity()).find((event) => String(event.id) === id) ?? null;

function EventFacts({ event }: { event: LoginEventRecord }) {
  const { t, td, date, timeZone, language } = useTranslation();
  const labelOf = useLoginEventLabel();
  const status = loginStatus(event);
  const isSuspicious = status === 'Suspicious';

  return (
    <Card>
      <View style={styles.head}>
        <TintedIcon icon={isSuspicious ? 'shield-alert' : 'history'} tint={isSuspicious ? 'red' : 'blue'} />
        <View style={styles.names}>
          <Text type="cardTitle">{labelOf(event)}</Text>
          <StatusChip label={td(`agentSt_${status.replace(' ', '')}`, status)} tone={LOGIN_TONES[status]} />
        </View>
      </View>
      <ReportedFields
        fields={[
          [t('laFieldDevice'), event.device_name],
          [t('laFieldPlatform'), event.platform],
          [t('laFieldApp'), event.app_version && `Velmora v${event.app_version}`],
          [t('laFieldMethod'), methodWords(event.method)],
          // The server tells the country only.
          [t('laFieldCity'), null],
          [t('laFieldCountry'), event.country_code],
          [t('laFieldDate'), date(event.occurred_at)],
          [t('laFieldTime'), timeOf(event.occurred_at, timeZone, language)],
          [t('laFieldRecognized'), t(event.new_device ? 'no' : 'yes')],
          [t('laFieldIp'), event.masked_ip],
        ]}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  names: { flex: 1, gap: space.x1 },
});
