/*
 * Shows one login event, picked by the id in the route. The standard screen gives useListRecord
 * the same loader that the activity list uses, together with the id, and DetailScreen passes the
 * event it gets to EventFacts. The agent portal has its own screen for the same id.
 */
import { useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { LOGIN_TONES, loginStatus } from '@/auth/loginActivity';
import { loginEventFields } from '@/auth/loginEventFields';
import { ReportedFields } from '@/auth/ReportedFields';
import { useLoginEventLabel } from '@/auth/useLoginEventLabel';
import { AccountApi, type LoginEventRecord } from '@/core/api/account';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentLoginEvent } from '@/partner/agentAccount/AgentLoginEvent';
import { useIsAgentPortal } from '@/runtime/portal/useIsAgentPortal';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { useListRecord } from '@/ui/detail/useListRecord';
import { Card } from '@/ui/kit/Card';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';

export default function LoginEventDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return useIsAgentPortal() ? <AgentLoginEvent id={id} /> : <LoginEvent id={id} />;
}

/**
 * The lookup goes through the list, so an id that the list does not hold has no event to show,
 * which is what the missing texts are for.
 */
function LoginEvent({ id }: { id: string }) {
  const { t } = useTranslation();
  return (
    <DetailScreen
      title={t('laDetailTitle')}
      record={useListRecord(AccountApi.loginActivity, id)}
      missingTitle={t('laDetailTitle')}
      missingMessage={t('laDetailMissing')}
    >
      {(event) => <EventFacts event={event} />}
    </DetailScreen>
  );
}

function EventFacts({ event }: { event: LoginEventRecord }) {
  const translator = useTranslation();
  const labelOf = useLoginEventLabel();
  // One status decides the icon, the chip's text and its tone, so they stay in step. The copy key
  // is the status without its space: "Suspicious" gives agentSt_Suspicious. A string pattern in
  // replace removes the first space alone, so a status of three words would keep one in its key.
  const status = loginStatus(event);
  // The comparison is exact, capital letter included, so it has to follow the spelling that
  // loginStatus returns.
  const isSuspicious = status === 'Suspicious';

  return (
    <Card>
      <View style={styles.head}>
        <TintedIcon icon={isSuspicious ? 'shield-alert' : 'history'} tint={isSuspicious ? 'red' : 'blue'} />
        <View style={styles.names}>
          <Text type="cardTitle">{labelOf(event)}</Text>
          <StatusChip
            label={translator.td(`agentSt_${status.replace(' ', '')}`, status)}
            tone={LOGIN_TONES[status]}
          />
        </View>
      </View>
      <ReportedFields fields={loginEventFields(event, translator)} />
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  names: { flex: 1, gap: space.x1 },
});
