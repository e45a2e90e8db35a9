/*
 * Lists the account's login events, each as a card that opens the event's own page. The loaded
 * state is used twice: its age and staleness go to a note at the top, and the whole of it goes to
 * StatePanel, which hands the list to the child function. Each card works out its icon, its line
 * of facts and its chips from the event alone.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { countryName } from '@/auth/deviceWords';
import { isFailedEvent, isSuspicious, riskFlags } from '@/auth/loginActivity';
import { useLoginEventLabel } from '@/auth/useLoginEventLabel';
import { AccountApi, type LoginEventRecord } from '@/core/api/account';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentLoginActivity } from '@/partner/agentAccount/AgentLoginActivity';
import { FreshnessNote } from '@/runtime/FreshnessNote';
import { useIsAgentPortal } from '@/runtime/portal/useIsAgentPortal';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { StatePanel } from '@/ui/data/StatePanel';
import { useFreshLoad } from '@/ui/data/useFreshLoad';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function LoginActivityScreen() {
  // The choice is made before StandardActivity mounts, so the agent portal does not start the load
  // below.
  return useIsAgentPortal() ? <AgentLoginActivity /> : <StandardActivity />;
}

function StandardActivity() {
  const { t } = useTranslation();
  const events = useFreshLoad(AccountApi.loginActivity, [], 'security');

  return (
    <Screen>
      <BrandHeader title={t('secActivityTitle')} subtitle={t('secActivitySubtitle')} />
      <FreshnessNote lastUpdatedAt={events.lastUpdatedAt} stale={events.stale} />
      <StatePanel
        {...events}
        loadingLabel={t('secActivityLoading')}
        emptyTitle={t('secActivityEmpty')}
        emptyMessage={t('secActivityEmptyBody')}
      >
        {(list) => (
          <View style={styles.list}>
            {list.map((event) => (
              <EventCard key={event.id} event={event} />
            ))}
          </View>
        )}
      </StatePanel>
    </Screen>
  );
}

function EventCard({ event }: { event: LoginEventRecord }) {
  const { t, date } = useTranslation();
  const labelOf = useLoginEventLabel();
  // The first entry falls back from device name to platform to the wording for an unknown device,
  // and || makes an empty string fall through too. The other entries may be absent and are
  // filtered out before the join: platform "android" and app_version "3.1" with nothing else give
  // "android · v3.1".
  const facts = [
    event.device_name || event.platform || t('secActivityUnknownDevice'),
    event.app_version && `v${event.app_version}`,
    event.country_code && t('secActivityCountry', { country: countryName(event.country_code, t) }),
    event.masked_ip,
  ];

  // The order of the icon tests matters: an event that is both suspicious and from a new device
  // gets the red shield and not the gold key. The new device is still named by its chip in
  // EventChips.
  return (
    <Card
      style={styles.card}
      onPress={() => router.push({ pathname: '/account/login-activity/[id]', params: { id: event.id } })}
    >
      {isSuspicious(event) ? (
        <TintedIcon icon="shield-alert" tint="red" />
      ) : event.new_device ? (
        <TintedIcon icon="key-round" tint="gold" />
      ) : (
        <TintedIcon icon="shield-check" tint="green" />
      )}
      <View style={styles.texts}>
        <Text type="label">{labelOf(event)}</Text>
        <Text type="meta" color={colors.neutral600}>
          {date(event.occurred_at, true)}
        </Text>
        <Text type="meta" color={colors.neutral600}>
          {facts.filter(Boolean).join(' · ')}
        </Text>
        <EventChips event={event} />
      </View>
    </Card>
  );
}

/**
 * Draws at most one chip for the outcome, one for a new device, and then one for each risk flag.
 */
function EventChips({ event }: { event: LoginEventRecord }) {
  const { t, td } = useTranslation();
  // The outcome is put in upper case to build its copy key, so "failed" looks up
  // loginOutcome_FAILED, while a flag goes into its key as it stands. The raw value is passed to
  // td along with the key in both cases.
  const { outcome, new_device } = event;
  const flags = riskFlags(event);
  // Without this return an event with nothing to report would still add an empty row, with its top
  // margin and the gap of the column around it.
  if (!outcome && !new_device && flags.length === 0) return null;
  return (
    <View style={styles.chips}>
      {outcome && (
        <StatusChip
          label={td(`loginOutcome_${outcome.toUpperCase()}`, outcome)}
          tone={isFailedEvent(event) ? 'danger' : 'success'}
        />
      )}
      {new_device && <StatusChip label={t('secActivityNewDevice')} tone="warning" />}
      {flags.map((flag) => (
        <StatusChip key={flag} label={td(`loginFlag_${flag}`, flag)} tone="danger" />
      ))}
    </View>
  );
}

/**
 * Chips wrap onto further rows, since an event can carry several flags. The flex on texts lets
 * that column fill the card beside the icon.
 */
const styles = StyleSheet.create({
  list: { gap: space.x3 },
  card: { flexDirection: 'row' },
  texts: { flex: 1, gap: space.x1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2, marginTop: space.x1 },
});
