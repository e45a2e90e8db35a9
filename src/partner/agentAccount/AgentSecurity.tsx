/*
 * Gathers on one screen how an agent signs in, where she is signed in and her latest sign-in
 * events. useSecurity supplies the lock switch and the sign-out everywhere, and its `busy` and
 * `errors` tell the two apart. Devices and events are loaded separately and have a gate each, so
 * one list can be shown while the other still loads or has failed. Both lists are cut short here,
 * with a link to the full screen beside each title.
 */
import { router } from 'expo-router';
import type { ReactNode } from 'react';
import { platformName } from '@/auth/deviceWords';
import { LOGIN_TONES, loginStatus, sortSessions } from '@/auth/loginActivity';
import { useLockPolicyText } from '@/auth/useLockPolicyText';
import { useLoginEventLabel } from '@/auth/useLoginEventLabel';
import { useSecurity } from '@/auth/useSecurity';
import { AccountApi, type DeviceRecord, type LoginEventRecord } from '@/core/api/account';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentButton } from '@/runtime/portal/AgentButton';
import { AgentCard } from '@/runtime/portal/AgentCard';
import { AgentEmptyState } from '@/runtime/portal/AgentEmptyState';
import { AgentLoadGate } from '@/runtime/portal/AgentLoadGate';
import { AgentNavRow } from '@/runtime/portal/AgentNavRow';
import { AgentOfflineNote } from '@/runtime/portal/AgentOfflineNote';
import { AgentSection } from '@/runtime/portal/AgentSection';
import { AgentShell } from '@/runtime/portal/AgentShell';
import { useLoad } from '@/ui/data/useLoad';
import { Notice } from '@/ui/kit/Notice';
import { Toggle } from '@/ui/kit/Toggle';
import { Text } from '@/ui/Text';
import { agentType, colors } from '@/ui/theme';
import { joined } from '../joined';
import { ViewAll } from './ViewAll';

/**
 * The most rows shown of each list: of 7 devices 5 appear, while 3 events all fit.
 */
const [DEVICES, EVENTS] = [5, 4];

/** An agent's security settings: how she signs in, where she is signed in, and what happened lately. */
export function AgentSecurity() {
  const { t } = useTranslation();
  const security = useSecurity();
  const devices = useLoad(AccountApi.devices, [], 'devices');
  const events = useLoad(AccountApi.loginActivity);

  // A refresh starts both reloads at once and gives the shell one promise, which resolves when
  // both are done. The state from useSecurity isn't part of it.
  return (
    <AgentShell
      variant="drilldown"
      title={t('secSessionsTitle')}
      onRefresh={() => Promise.all([devices.reload(), events.reload()])}
    >
      <AgentOfflineNote />
      <AccountSecurity {...security} />
      <AgentSection
        title={t('secActiveSessions')}
        action={<ViewAll of={t('secActiveSessions')} to="/account/devices" />}
      >
        <AgentLoadGate {...devices} rows={2}>
          {(all) => <Sessions devices={sortSessions(all)} />}
        </AgentLoadGate>
        <Muted>{t('signOutAllBody')}</Muted>
        <AgentButton
          variant="danger"
          icon="log-out"
          label={t('signOutAll')}
          loading={security.busy === 'everywhere'}
          onPress={security.signOutEverywhere}
        />
        <Notice tone="error" text={security.errors.everywhere} />
      </AgentSection>
      <AgentSection
        title={t('secRecentActivity')}
        action={<ViewAll of={t('secRecentActivity')} to="/account/login-activity" />}
      >
        <AgentLoadGate {...events} rows={3}>
          {(all) => <RecentEvents events={all.slice(0, EVENTS)} />}
        </AgentLoadGate>
      </AgentSection>
    </AgentShell>
  );
}

const Muted = ({ children }: { children: ReactNode }) => (
  <Text color={colors.neutral600} style={agentType.secondary}>
    {children}
  </Text>
);

/**
 * The toggle is disabled only while `busy` is `lock`, so a sign-out everywhere that is still
 * running doesn't block it. An error from switching the lock appears right below the card, apart
 * from the sign-out error further down.
 */
function AccountSecurity({ lockOn, busy, errors, switchLock }: ReturnType<typeof useSecurity>) {
  const { t } = useTranslation();
  const policy = useLockPolicyText();
  // Spread into the three rows that can't be used yet, so they look alike: a note stands where the
  // chevron would be, and no press handler is given.
  const later = { chevron: false, right: <Muted>{t('agNotAvailable')}</Muted> };
  return (
    <AgentSection title={t('secAccountSecurity')}>
      <AgentCard padded={false}>
        <AgentNavRow
          divider={false}
          icon="key"
          title={t('secPassword')}
          subtitle={t('secPasswordOtp')}
          {...later}
        />
        <AgentNavRow icon="lock-keyhole" title={t('secTxnPin')} {...later} />
        <AgentNavRow icon="shield-check" title={t('secTwoFactor')} {...later} />
        <AgentNavRow
          icon="fingerprint-pattern"
          title={t('secBiometricLogin')}
          subtitle={t(lockOn ? 'biometricOn' : 'biometricOff')}
          chevron={false}
          right={
            <Toggle
              label={t('secBiometricLogin')}
              on={lockOn}
              disabled={busy === 'lock'}
              onChange={switchLock}
            />
          }
        />
      </AgentCard>
      <Notice tone="error" text={errors.lock} />
      <Muted>{policy}</Muted>
    </AgentSection>
  );
}

/**
 * The list arrives already sorted and is cut to DEVICES afterwards, so the order from sortSessions
 * decides which sessions are seen here.
 */
function Sessions({ devices }: { devices: readonly DeviceRecord[] }) {
  const { t, date } = useTranslation();
  // An empty list has to be caught before `every` below, which is true for a list without items
  // and would put its hint under an empty card.
  if (devices.length === 0) {
    return (
      <AgentEmptyState icon="smartphone" title={t('secSessionsEmpty')} body={t('secSessionsEmptyBody')} />
    );
  }
  // The hint looks at the whole list and not just at the visible rows: if only the sixth of 6
  // devices isn't the current one, it stays away although that device isn't shown.
  return (
    <>
      <AgentCard padded={false}>
        {devices.slice(0, DEVICES).map((device, index) => {
          const { id, name, platform, current, last_seen_at, approx_location } = device;
          // The current device gets no last-active text. The value is then `false`, so `joined`
          // must go on accepting parts that aren't strings.
          const seen = !current && t('secLastActive', { date: date(last_seen_at, true) });
          return (
            <AgentNavRow
              key={id}
              divider={index > 0}
              icon={/web/i.test(platform ?? '') ? 'laptop' : 'smartphone'}
              title={name ?? '—'}
              subtitle={joined(platformName(platform), seen, approx_location)}
              status={current ? 'Current' : undefined}
              statusLabel={t('secCurrentSession')}
              label={t('devOpenDetail', { name })}
              onPress={() => router.push({ pathname: '/account/device/[id]', params: { id } })}
            />
          );
        })}
      </AgentCard>
      {devices.every(({ current }) => current) && <Muted>{t('secSessionsEmptyBody')}</Muted>}
    </>
  );
}

/**
 * The caller has cut the list to EVENTS. Nothing is sorted on the way, so these are the first
 * events in the order in which they were loaded.
 */
function RecentEvents({ events }: { events: readonly LoginEventRecord[] }) {
  const { t, date } = useTranslation();
  // Called before the return for an empty list, so the hooks stay the same when the first event
  // appears.
  const labelOf = useLoginEventLabel();
  if (events.length === 0) {
    return <AgentEmptyState icon="history" title={t('laEmpty')} body={t('laEmptyBody')} />;
  }
  return (
    <AgentCard padded={false}>
      {events.map((event, index) => {
        const { id, device_name, platform, occurred_at } = event;
        const status = loginStatus(event);
        const device = device_name || platform || t('secActivityUnknownDevice');
        // Each row carries its own date, since the events aren't grouped under days as they are on
        // the history screen.
        return (
          <AgentNavRow
            key={id}
            divider={index > 0}
            icon="history"
            title={labelOf(event)}
            subtitle={`${device} · ${date(occurred_at, true)}`}
            status={status}
            statusTone={LOGIN_TONES[status]}
            onPress={() => router.push({ pathname: '/account/login-activity/[id]', params: { id } })}
          />
        );
      })}
    </AgentCard>
  );
}
