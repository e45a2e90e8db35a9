/*
 * Shows one signed-in device, found by id, and lets the agent revoke it. The device goes through
 * AgentRecord, which handles loading and a device that is gone, so the render function works with
 * a found one. The device in use gets a chip and a hint where the others get the revoke button.
 */
import { deviceFields } from '@/auth/deviceFields';
import { useDevice } from '@/auth/useDevice';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentButton } from '@/runtime/portal/AgentButton';
import { AgentStatusChip } from '@/runtime/portal/AgentStatusChip';
import { ActionError } from '@/ui/data/ActionError';
import { Text } from '@/ui/Text';
import { agentType, colors } from '@/ui/theme';
import { AgentRecord, RecordFacts, RecordHead } from './AgentRecord';

/** One phone that is signed in to an agent's account. */
export function AgentDevice({ id }: { id: string }) {
  // The translator is kept whole because deviceFields takes it as an argument; `t` alone would not
  // do.
  const translator = useTranslation();
  const { t } = translator;
  // A failed revocation is shown above the record, so its message doesn't depend on the record's
  // own load state.
  const { device, revocation, revoke } = useDevice(id);
  return (
    <AgentRecord
      title={t('secSessionDetail')}
      record={device}
      missing={{ icon: 'smartphone', title: t('devDetailMissing'), body: t('devEmptyBody') }}
      above={<ActionError error={revocation.error} />}
    >
      {(found) => (
        <>
          <RecordHead icon="smartphone" title={found.name ?? '—'}>
            {found.current && <AgentStatusChip status="Current" label={t('secCurrentSession')} />}
          </RecordHead>
          <RecordFacts fields={deviceFields(found, translator)} />
          {found.current ? (
            <Text color={colors.neutral600} style={agentType.secondary}>
              {t('devCurrentHint')}
            </Text>
          ) : (
            <AgentButton
              variant="danger"
              label={t('devRevoke')}
              loading={revocation.running}
              onPress={revoke}
            />
          )}
        </>
      )}
    </AgentRecord>
  );
}
