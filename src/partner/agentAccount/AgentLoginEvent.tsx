/*
 * Shows one event of the sign-in history, picked by id through useListRecord from the same loader
 * that the history screen uses. AgentRecord deals with loading and with an id that isn't found,
 * and hands a found event to the render function. That function builds the head, a status row, the
 * reported fields and a row for each risk flag.
 */
import { LOGIN_TONES, loginStatus, riskFlags } from '@/auth/loginActivity';
import { loginEventFields } from '@/auth/loginEventFields';
import { useLoginEventLabel } from '@/auth/useLoginEventLabel';
import { AccountApi } from '@/core/api/account';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentNavRow } from '@/runtime/portal/AgentNavRow';
import { AgentStatusChip } from '@/runtime/portal/AgentStatusChip';
import { useListRecord } from '@/ui/detail/useListRecord';
import { Text } from '@/ui/Text';
import { agentType, colors } from '@/ui/theme';
import { AgentRecord, RecordFacts, RecordHead } from './AgentRecord';

/** One event of an agent's sign-in history. */
export function AgentLoginEvent({ id }: { id: string }) {
  const translator = useTranslation();
  const { t, td, date } = translator;
  // The hook is called here and not in the render function below, because that one runs only when
  // there is an event, and React needs the same hooks on every render.
  const labelOf = useLoginEventLabel();
  return (
    <AgentRecord
      title={t('laDetailTitle')}
      record={useListRecord(AccountApi.loginActivity, id)}
      missing={{ icon: 'history', title: t('laDetailTitle'), body: t('laDetailMissing') }}
    >
      {(event) => {
        const status = loginStatus(event);
        // This one status changes both the icon and the danger colour of the head. The risk flags
        // don't depend on it: they are listed whenever riskFlags returns some.
        const isSuspicious = status === 'Suspicious';
        return (
          <>
            <RecordHead
              icon={isSuspicious ? 'shield-alert' : 'history'}
              danger={isSuspicious}
              title={labelOf(event)}
            >
              <Text color={colors.neutral600} style={agentType.secondary}>
                {date(event.occurred_at, true)}
              </Text>
            </RecordHead>
            <RecordFacts
              fields={loginEventFields(event, translator)}
              above={
                <AgentNavRow
                  divider={false}
                  chevron={false}
                  icon="activity"
                  title={t('laFieldStatus')}
                  right={<AgentStatusChip status={status} tone={LOGIN_TONES[status]} />}
                />
              }
              below={riskFlags(event).map((flag) => (
                <AgentNavRow
                  key={flag}
                  danger
                  chevron={false}
                  icon="triangle-alert"
                  title={td(`loginFlag_${flag}`, flag)}
                />
              ))}
            />
          </>
        );
      }}
    </AgentRecord>
  );
}
