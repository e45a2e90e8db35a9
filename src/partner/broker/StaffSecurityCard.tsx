import { useState } from 'react';
import { View } from 'react-native';
import { StaffSecurityApi, type StaffSecurityState } from '@/core/api/staffSecurity';
import { recordOf } from '@/core/domain/json';
import type { BrandTint, StatusTone } from '@/core/domain/tones';
import { useTranslation } from '@/i18n/useTranslation';
import { useCapability } from '@/runtime/capabilities';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { errorMessage } from '@/ui/kit/errorMessage';
import type { IconName } from '@/ui/kit/iconPaths';
import { Notice } from '@/ui/kit/Notice';
import { SectionTitle } from '@/ui/kit/SectionTitle';
import { StatusChip } from '@/ui/kit/StatusChip';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';
import { usePermission } from '../permissions';

const LONGEST_REASON = 500;
/** The server shows this to nobody here. */
const NOT_OFFERED = [403, 404, 405];

const LOOKS: Readonly<Record<string, { icon: IconName; tint: BrandTint; tone: StatusTone }>> = {
  NORMAL: { icon: 'shield-check', tint: 'green', tone: 'success' },
  AT_RISK: { icon: 'shield-alert', tint: 'gold', tone: 'warning' },
};
const DANGER = { icon: 'shield-alert', tint: 'red', tone: 'danger' } as const;

/** The server's word, else the workspace's permission. */
function useGate(action: string, permission: string): boolean {
  const own = usePermission(permission);
  return useCapability('staff', action) ?? own;
}

/** How safe a colleague's access is, and what an administrator can do about it. */
export function StaffSecurityCard({ userId, isMe }: { userId?: string | null; isMe: boolean }) {
  const mayView = useGate('view_security', 'staff.security.read');
  return mayView && userId ? <SecurityOf key={userId} userId={userId} isMe={isMe} /> : null;
}

function SecurityOf({ userId, isMe }: { userId: string; isMe: boolean }) {
  const { t } = useTranslation();
  const security = useLoad(() => StaffSecurityApi.show(userId), [userId]);
  const { data, error } = security;
  if (!data && NOT_OFFERED.includes(Number(recordOf(error).status))) return null;
  return (
    <View style={{ gap: space.x3 }}>
      <SectionTitle title={t('stSecTitle')} />
      <Card>
        {data && <Facts state={data} />}
        {!data && (error ? <Notice tone="error" text={errorMessage(error)} /> : <Text>{t('loading')}</Text>)}
        {data && !isMe && <Actions userId={userId} state={data} onDone={security.reload} />}
      </Card>
    </View>
  );
}

function Facts({ state }: { state: StaffSecurityState }) {
  const { t, td, date } = useTranslation();
  const code = (state.security_state ?? '').toUpperCase();
  const { icon, tint, tone } = LOOKS[code] ?? DANGER;
  const { last_sign_in_at, active_sessions, recent_failed_sign_ins } = state;
  return (
    <>
      <TintedIcon icon={icon} tint={tint} />
      <StatusChip label={td(`stSecState_${code}`, code)} tone={tone} />
      <Text>{t('stSecLastSignIn', { date: last_sign_in_at ? date(last_sign_in_at, true) : '-' })}</Text>
      <Text>{t('stSecSessions', { count: active_sessions ?? 0 })}</Text>
      {Boolean(recent_failed_sign_ins) && <Text>{t('stSecFailed', { count: recent_failed_sign_ins })}</Text>}
    </>
  );
}

interface ActionsProps {
  userId: string;
  state: StaffSecurityState;
  onDone: () => Promise<void>;
}

function Actions({ userId, state, onDone }: ActionsProps) {
  const { t } = useTranslation();
  const mayManageOwn = 'staff.security.manage';
  const maySuspend = useGate('suspend_access', mayManageOwn);
  const mayForce = useGate('force_reauth', mayManageOwn);
  const suspending = useAction();
  const forcing = useAction();
  const [reason, setReason] = useState('');
  const [done, setDone] = useState('');

  const isSuspended = [state.security_state, state.status].some(
    (code) => code?.toUpperCase() === 'SUSPENDED',
  );
  const isBusy = suspending.running || forcing.running;
  const finish = async (text: string) => {
    setReason('');
    setDone(text);
    await onDone();
  };

  const suspend = () => {
    setDone('');
    void suspending.run(() => StaffSecurityApi.suspendAccess(userId, reason.trim()), {
      ask: {
        title: t('stSecSuspendTitle'),
        body: t('stSecSuspendConfirm'),
        confirm: t('stSecSuspend'),
        danger: true,
      },
      after: () => finish(t('stSecSuspended')),
    });
  };
  const force = () => {
    setDone('');
    void forcing.run(() => StaffSecurityApi.forceReauth(userId, reason), {
      ask: {
        title: t('stSecReauthTitle'),
        body: t('stSecReauthConfirm'),
        confirm: t('stSecReauth'),
        danger: true,
      },
      after: () => finish(t('stSecReauthDone')),
    });
  };
  const error = suspending.error ?? forcing.error;

  return (
    <>
      {maySuspend && !isSuspended && (
        <>
          <TextField
            multiline
            label={t('stSecReason')}
            hint={t('stSecReasonHint')}
            maxLength={LONGEST_REASON}
            value={reason}
            onChangeText={setReason}
          />
          <Button
            variant="danger"
            label={t('stSecSuspend')}
            loading={suspending.running}
            disabled={reason.trim().length < 5 || forcing.running}
            onPress={suspend}
          />
        </>
      )}
      {mayForce && (
        <Button
          variant="secondary"
          label={t('stSecReauth')}
          loading={forcing.running}
          disabled={isBusy && !forcing.running}
          onPress={force}
        />
      )}
      <Notice tone="ok" text={done} />
      {Boolean(error) && <Notice tone="error" text={errorMessage(error)} />}
    </>
  );
}
