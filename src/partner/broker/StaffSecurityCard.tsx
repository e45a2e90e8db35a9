/*
 * Loads the security state of a colleague, shows it, and offers to suspend the access or to force
 * a new sign-in. The exported component decides whether anything may be seen, `SecurityOf` owns
 * the loading, and `Actions` runs the steps described in `STEPS`. A step asks for confirmation,
 * sends the reason, then has the state loaded again and the parent told. Until that reload
 * succeeds, the facts and buttons are gone while `Actions` stays mounted.
 */
import { useState } from 'react';
import { StaffSecurityApi, type StaffSecurityState } from '@/core/api/staffSecurity';
import { recordOf } from '@/core/domain/json';
import type { BrandTint, StatusTone } from '@/core/domain/tones';
import { useTranslation } from '@/i18n/useTranslation';
import { useCapability } from '@/runtime/capabilities';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { InlineFailure } from '@/ui/data/InlineFailure';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ErrorNotice } from '@/ui/kit/ErrorNotice';
import type { IconName } from '@/ui/kit/iconPaths';
import { Notice } from '@/ui/kit/Notice';
import { Section } from '@/ui/kit/Section';
import { StatusChip } from '@/ui/kit/StatusChip';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { usePermission } from '../permissions';

/**
 * The shortest length is measured on the trimmed reason and holds back only the suspend button;
 * the longest is the limit of the text field itself.
 */
const SHORTEST_REASON = 5;
const LONGEST_REASON = 500;
const MANAGE = 'staff.security.manage';
/** The server shows this to nobody here. */
const NOT_OFFERED = [403, 404, 405];

/**
 * Keys are in upper case, as `Facts` looks them up. A code that is not listed here gets the look
 * of `DANGER`, so an unknown state appears as a bad one and not as a good one.
 */
const LOOKS: Readonly<Record<string, { icon: IconName; tint: BrandTint; tone: StatusTone }>> = {
  NORMAL: { icon: 'shield-check', tint: 'green', tone: 'success' },
  AT_RISK: { icon: 'shield-alert', tint: 'gold', tone: 'warning' },
};
const DANGER = { icon: 'shield-alert', tint: 'red', tone: 'danger' } as const;

/** The server's word, else the workspace's permission. */
function useGate(action: string, permission: string): boolean {
  // Read into a variable first, because a hook must not be called only when the left side of `??`
  // is empty. With `??` a plain false from the server wins over a permission that is held; only
  // null or undefined lets the permission decide.
  const own = usePermission(permission);
  return useCapability('staff', action) ?? own;
}

interface Props {
  userId?: string | null;
  isMe: boolean;
  /** The colleague's membership may be another one now. */
  onChanged: () => Promise<void>;
}

/** How safe a colleague's access is, and what an administrator can do about it. */
export function StaffSecurityCard({ userId, ...props }: Props) {
  // The gate stands outside `SecurityOf`, so nothing is requested for somebody who may not look.
  // The key mounts everything anew for another `userId`; otherwise a typed reason or a success
  // notice would carry over to the next colleague.
  const mayView = useGate('view_security', 'staff.security.read');
  return mayView && userId ? <SecurityOf key={userId} userId={userId} {...props} /> : null;
}

function SecurityOf({ userId, isMe, onChanged }: Props & { userId: string }) {
  const { t } = useTranslation();
  const security = useLoad(() => StaffSecurityApi.show(userId), [userId]);
  const { data, loading, error } = security;
  // It is only loaded again after a step: until that has succeeded, the old state is none.
  const state = loading || error ? undefined : data;
  // These statuses hide the whole section, whereas other errors are shown with a retry. The return
  // stands below the hooks, since they have to run in the same order at each render.
  if (NOT_OFFERED.includes(Number(recordOf(error).status))) return null;
  // `Actions` depends on `data` and not on `state`: the old data is still there during a reload,
  // which keeps the component mounted and its success notice visible. With `state` as the
  // condition, the notice would vanish as soon as the reload began.
  return (
    <Section title={t('stSecTitle')}>
      <Card>
        {Boolean(error) && <InlineFailure error={error} onRetry={security.reload} />}
        {loading && <Text>{t('loading')}</Text>}
        {state && <Facts state={state} />}
        {data && !isMe && (
          <Actions
            userId={userId}
            state={state}
            onDone={() => Promise.all([security.reload(), onChanged()])}
          />
        )}
      </Card>
    </Section>
  );
}

function Facts({ state }: { state: StaffSecurityState }) {
  const { t, td, date } = useTranslation();
  // Upper-cased so that `normal` finds the look of `NORMAL`. A missing state becomes an empty code
  // and takes the look of `DANGER`.
  const code = (state.security_state ?? '').toUpperCase();
  const { icon, tint, tone } = LOOKS[code] ?? DANGER;
  // A missing number of sessions is shown as 0, while failed sign-ins get a line only when there
  // are some.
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
  /** Without it there is nothing to press. */
  state?: StaffSecurityState;
  onDone: () => Promise<unknown>;
}

/**
 * The texts are translation keys. Both `send` functions are called with the user's id and the
 * reason, so a further step has to accept the same two arguments.
 */
const STEPS = {
  suspend: {
    label: 'stSecSuspend',
    title: 'stSecSuspendTitle',
    body: 'stSecSuspendConfirm',
    done: 'stSecSuspended',
    send: StaffSecurityApi.suspendAccess,
  },
  force: {
    label: 'stSecReauth',
    title: 'stSecReauthTitle',
    body: 'stSecReauthConfirm',
    done: 'stSecReauthDone',
    send: StaffSecurityApi.forceReauth,
  },
} as const;

function Actions({ userId, state, onDone }: ActionsProps) {
  const { t } = useTranslation();
  const maySuspend = useGate('suspend_access', MANAGE);
  const mayForce = useGate('force_reauth', MANAGE);
  const { running, error, run } = useAction();
  // The step pressed last. It is not cleared at the end and counts only together with `running`:
  // the pressed button then shows as loading and the other one is disabled.
  const [started, setStarted] = useState<keyof typeof STEPS | null>(null);
  const [reason, setReason] = useState('');
  const [done, setDone] = useState('');

  // Either field may carry the suspension, in any letter case. The reason field and the suspend
  // button then go, while forcing a new sign-in stays on offer.
  const isSuspended = [state?.security_state, state?.status].some(
    (code) => code?.toUpperCase() === 'SUSPENDED',
  );
  const button = (step: keyof typeof STEPS) => {
    // `done` is left inside `texts` on purpose: taken out by name, it would hide the state
    // variable `done` of the component.
    const { label, title, body, send, ...texts } = STEPS[step];
    return {
      label: t(label),
      loading: running && started === step,
      disabled: running && started !== step,
      onPress: () => {
        setStarted(step);
        setDone('');
        void run(() => send(userId, reason.trim()), {
          ask: { title: t(title), body: t(body), confirm: t(label), danger: true },
          // The notice is set before the reload is awaited, so a step that succeeded is reported
          // as done even if the new state then fails to load.
          after: async () => {
            setReason('');
            setDone(t(texts.done));
            await onDone();
          },
        });
      },
    };
  };
  // Built ahead of the markup because its `disabled` is needed twice: the button spreads these
  // props and then overrides `disabled` with the added check of the reason. Placed after it, the
  // spread would undo that check.
  const suspension = button('suspend');

  return (
    <>
      {state && maySuspend && !isSuspended && (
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
            {...suspension}
            disabled={suspension.disabled || reason.trim().length < SHORTEST_REASON}
          />
        </>
      )}
      {state && mayForce && <Button variant="secondary" {...button('force')} />}
      <Notice tone="ok" text={done} />
      <ErrorNotice error={error} />
    </>
  );
}
