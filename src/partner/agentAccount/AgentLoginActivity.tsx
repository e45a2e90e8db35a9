/*
 * Shows an agent's sign-in history with filters by device and status. The events are loaded
 * without regard to the filters, and all narrowing happens on the loaded list: applyFilters picks
 * the events with MATCHERS, then groupLoginActivity splits them into days and clusters. The header
 * mark and the device row open the same sheet, which writes the choice back to `filters`. A
 * cluster keeps its own open state, and an event row leads to the screen of that event.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { countryName } from '@/auth/deviceWords';
import {
  activityDevices,
  groupLoginActivity,
  LOGIN_STATUSES,
  LOGIN_TONES,
  type LoginCluster,
  loginStatus,
  matchesDevice,
} from '@/auth/loginActivity';
import { useLoginEventLabel } from '@/auth/useLoginEventLabel';
import { AccountApi, type LoginEventRecord } from '@/core/api/account';
import { timeOf } from '@/i18n/dayAndTime';
import { colon } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { FreshnessNote } from '@/runtime/FreshnessNote';
import { AgentCard } from '@/runtime/portal/AgentCard';
import { AgentEmptyState } from '@/runtime/portal/AgentEmptyState';
import { AgentLoadGate } from '@/runtime/portal/AgentLoadGate';
import { AgentNavRow } from '@/runtime/portal/AgentNavRow';
import { AgentOfflineNote } from '@/runtime/portal/AgentOfflineNote';
import { AgentSection } from '@/runtime/portal/AgentSection';
import { AgentShell } from '@/runtime/portal/AgentShell';
import { agentStatusKey } from '@/runtime/portal/agentStatus';
import { useFreshLoad } from '@/ui/data/useFreshLoad';
import { FiltersSheet } from '@/ui/filters/FiltersSheet';
import type { FilterSection, FilterValues } from '@/ui/filters/filterTypes';
import { applyFilters, type Matchers } from '@/ui/filters/runList';
import { activeFilterCount } from '@/ui/filters/selection';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { agentColors, agentIcon } from '@/ui/theme';
import { joined } from '../joined';

/**
 * The keys must stay the same as the section keys `device` and `status` below, because the chosen
 * values are stored under those; `filters.device` relies on them too.
 */
const MATCHERS: Matchers<LoginEventRecord> = {
  device: matchesDevice,
  // The status is worked out by loginStatus, just as in the rows, so the filter and the status on
  // screen can't disagree.
  status: (event, status) => loginStatus(event) === status,
};

/** An agent's sign-in history, day by day; ordinary sign-ins in a row are folded into one line. */
export function AgentLoginActivity() {
  const { t, td, date, timeZone, language } = useTranslation();
  const { data, ...load } = useFreshLoad(AccountApi.loginActivity, [], 'security');
  // An empty list stands in until the data arrives, so that the options, the counts and the
  // filtering work on every render.
  const events = data ?? [];
  const [filters, setFilters] = useState<FilterValues>({});
  const [isFiltering, setFiltering] = useState(false);

  // The options come from all loaded events and not from the filtered ones, so choosing one device
  // doesn't take the others out of the sheet.
  const devices = activityDevices(events).map(({ id, label }) => ({ value: id, label }));
  const sections: FilterSection[] = [
    { key: 'device', single: false, title: t('laFilterTitle'), options: devices },
    {
      key: 'status',
      single: false,
      title: t('laFieldStatus'),
      options: LOGIN_STATUSES.map((word) => ({ value: word, label: td(agentStatusKey(word), word) })),
    },
  ];
  const count = activeFilterCount(filters, sections);
  const chosen = filters.device ?? [];
  // The labels follow the order of the options, not the order of choosing: with options A, B and
  // C, picking C and then A reads `A, C`. With nothing chosen, the row says all devices.
  const chosenLabels = devices.filter(({ value }) => chosen.includes(value)).map(({ label }) => label);
  const deviceText = chosen.length > 0 ? chosenLabels.join(', ') : t('laAllDevices');
  // The gate below gets `data && shown`, so before the load it sees the missing data and not an
  // empty result. An empty result after the load, from the filters or from the history itself,
  // shows the empty state.
  const shown = applyFilters(events, filters, MATCHERS);
  const openFilters = () => setFiltering(true);

  return (
    <AgentShell
      variant="drilldown"
      title={t('secActivityTitle')}
      onRefresh={load.reload}
      headerRight={<FilterMark count={count} onPress={openFilters} />}
    >
      <AgentOfflineNote />
      <FreshnessNote lastUpdatedAt={load.lastUpdatedAt} stale={load.stale} />
      <AgentCard padded={false}>
        <AgentNavRow
          divider={false}
          icon="smartphone"
          title={deviceText}
          label={`${t('laFilterTitle')}${colon(language)}${deviceText}`}
          onPress={openFilters}
        />
      </AgentCard>
      <AgentLoadGate {...load} data={data && shown} rows={6}>
        {(rows) =>
          rows.length === 0 ? (
            <AgentEmptyState icon="history" title={t('laEmpty')} body={t('laEmptyBody')} />
          ) : (
            groupLoginActivity(rows, timeZone).map(({ day, relative, clusters }) => (
              <AgentSection key={day} title={relative ? t(relative) : date(day)}>
                <AgentCard padded={false}>
                  {clusters.map((cluster, index) => (
                    <Cluster key={cluster.key} cluster={cluster} first={index === 0} />
                  ))}
                </AgentCard>
              </AgentSection>
            ))
          )
        }
      </AgentLoadGate>
      <FiltersSheet
        visible={isFiltering}
        onClose={() => setFiltering(false)}
        sections={sections}
        value={filters}
        onApply={setFilters}
        count={(values) => applyFilters(events, values, MATCHERS).length}
      />
    </AgentShell>
  );
}

/**
 * The number of active filters is given in the label only, as in `(2)`; the dot just tells that
 * there is at least one.
 */
function FilterMark({ count, onPress }: { count: number; onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <Press
      label={count > 0 ? `${t('laFilter')} (${count})` : t('laFilter')}
      onPress={onPress}
      style={styles.mark}
    >
      <Icon name="sliders-horizontal" size={agentIcon.nav} color={agentIcon.color} />
      {count > 0 && <View style={styles.dot} />}
    </Press>
  );
}

/**
 * Several events are folded under one row that takes its device, time and status from `latest` and
 * adds how many there are. Opening it lists every event of the cluster, `latest` included if it is
 * among `rows`.
 */
function Cluster({ cluster, first }: { cluster: LoginCluster; first: boolean }) {
  const { t, timeZone, language } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  const { latest, rows } = cluster;
  // This return stands after the hooks, so they run in the same order if a reload turns a cluster
  // of one event into a larger one.
  if (rows.length === 1) return <EventRow event={latest} divider={!first} />;
  const status = loginStatus(latest);
  return (
    <>
      <AgentNavRow
        divider={!first}
        icon="history"
        title={latest.device_name || latest.platform || t('secActivityUnknownDevice')}
        subtitle={t('laCollapsed', { n: rows.length, time: timeOf(latest.occurred_at, timeZone, language) })}
        status={status}
        statusTone={LOGIN_TONES[status]}
        chevron={false}
        right={
          <Icon
            name={isOpen ? 'chevron-up' : 'chevron-down'}
            size={agentIcon.small}
            color={agentColors.muted}
          />
        }
        expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
      />
      {isOpen && (
        <View style={styles.unfolded}>
          {rows.map((event) => (
            <EventRow key={event.id} event={event} />
          ))}
        </View>
      )}
    </>
  );
}

/**
 * Rows inside an unfolded cluster pass no `divider`, which leaves the choice to AgentNavRow's
 * default.
 */
function EventRow({ event, divider }: { event: LoginEventRecord; divider?: boolean }) {
  const { t, timeZone, language } = useTranslation();
  const labelOf = useLoginEventLabel();
  const { id, device_name, platform, occurred_at, country_code } = event;
  // With `||` an empty name counts as missing too: no name and the platform `ios` gives `ios`, and
  // with neither the text for an unknown device is used.
  const device = device_name || platform || t('secActivityUnknownDevice');
  const status = loginStatus(event);
  return (
    <AgentNavRow
      divider={divider}
      icon="history"
      title={labelOf(event)}
      subtitle={joined(device, timeOf(occurred_at, timeZone, language), countryName(country_code, t))}
      status={status}
      statusTone={LOGIN_TONES[status]}
      label={t('laOpenEvent', { device })}
      onPress={() => router.push({ pathname: '/account/login-activity/[id]', params: { id } })}
    />
  );
}

const styles = StyleSheet.create({
  mark: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  dot: {
    position: 'absolute',
    top: 9,
    right: 9,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: agentColors.gold,
  },
  unfolded: { backgroundColor: agentColors.surfaceSoft },
});
