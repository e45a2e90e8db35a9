/*
 * Lets an agent switch notifications on and off and save them together. The rows come from the
 * table AGENT_NOTIF_SECTIONS, and a row's `key` says which preference it reads and changes. Each
 * switch goes to `turn` of useNotificationPreferences, and the footer button calls `save`.
 * Notifications that can't be turned off follow in a last section, with a lock in place of a
 * switch.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { NotificationPreferences } from '@/core/api/account';
import { AGENT_NOTIF_REQUIRED, AGENT_NOTIF_SECTIONS } from '@/core/domain/agentNotifications';
import { useNotificationPreferences } from '@/features/account/settings/useNotificationPreferences';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentButton } from '@/runtime/portal/AgentButton';
import { AgentCard } from '@/runtime/portal/AgentCard';
import { AgentLoadGate } from '@/runtime/portal/AgentLoadGate';
import { AgentOfflineNote } from '@/runtime/portal/AgentOfflineNote';
import { AgentSection } from '@/runtime/portal/AgentSection';
import { AgentShell } from '@/runtime/portal/AgentShell';
import { Icon } from '@/ui/kit/Icon';
import { Notice } from '@/ui/kit/Notice';
import { Toggle } from '@/ui/kit/Toggle';
import { Text } from '@/ui/Text';
import { agentColors, agentLayout, agentType, colors, space } from '@/ui/theme';

/** What an agent hears about, and how. */
export function AgentNotificationSettings() {
  const { t } = useTranslation();
  // The footer depends on `load.data`, so there is no save button until there are preferences to
  // save.
  const { load, turn, save, saving, saved, error } = useNotificationPreferences();
  return (
    <AgentShell
      variant="drilldown"
      title={t('notifPrefsTitle')}
      footer={load.data && <AgentButton label={t('agNotifSave')} loading={saving} onPress={save} />}
    >
      <Text color={colors.neutral600} style={agentType.body}>
        {t('agNotifSubtitle')}
      </Text>
      <AgentOfflineNote />
      <AgentLoadGate {...load} rows={6}>
        {(preferences) => <Sections preferences={preferences} locked={saving} turn={turn} />}
      </AgentLoadGate>
      <Notice tone="error" text={error} />
      <Notice tone="ok" text={saved ? t('notifPrefsSaved') : null} />
    </AgentShell>
  );
}

interface SectionsProps {
  preferences: NotificationPreferences;
  /**
   * True while a save runs. It disables every switch, so the choices can't change under a running
   * save.
   */
  locked: boolean;
  turn: (key: string, on: boolean) => unknown;
}

/**
 * A row's `id` names its text and its place in the list, while `key` names the preference; rows
 * that had the same `key` would therefore switch together. Each required row is wrapped in one
 * accessible View, so a screen reader announces its name and the word for required as a single
 * item.
 */
function Sections({ preferences, locked, turn }: SectionsProps) {
  const { t, td } = useTranslation();
  return (
    <>
      {AGENT_NOTIF_SECTIONS.map(({ id, shared, rows }) => (
        <AgentSection key={id} title={td(`agNotifSec_${id}`, id)}>
          <AgentCard padded={false}>
            {rows.map(({ id: row, key }, index) => {
              const label = td(`agNotif_${row}`, row);
              // A missing `key` shows in four ways: the row gets a note, and the toggle is off,
              // disabled and labelled as not available. The check of `key` in `onChange` is needed
              // as well, since `turn` takes a string. A preference that isn't set counts as off.
              return (
                <Row key={row} first={index === 0} label={label} note={key ? null : t('agNotAvailable')}>
                  <Toggle
                    label={key ? label : `${label}, ${t('agNotAvailable')}`}
                    on={Boolean(key && preferences[key])}
                    disabled={!key || locked}
                    onChange={(on) => key && turn(key, on)}
                  />
                </Row>
              );
            })}
          </AgentCard>
          {shared && <Note text={td(`agNotifShared_${id}`)} />}
        </AgentSection>
      ))}
      <AgentSection title={t('agNotifSec_security')}>
        <AgentCard padded={false}>
          {AGENT_NOTIF_REQUIRED.map((row, index) => (
            <View key={row} accessible aria-label={`${t(`agNotif_${row}`)}, ${t('agNotifRequired')}`}>
              <Row first={index === 0} label={t(`agNotif_${row}`)}>
                <Icon name="lock" size={14} color={agentColors.secondary} />
                <Text color={colors.neutral600} style={[agentType.caption, styles.required]}>
                  {t('agNotifRequired')}
                </Text>
              </Row>
            </View>
          ))}
        </AgentCard>
        <Note text={t('agNotifRequiredBody')} />
      </AgentSection>
    </>
  );
}

const Note = ({ text }: { text: string }) => (
  <Text color={colors.neutral600} style={agentType.secondary}>
    {text}
  </Text>
);

interface RowProps {
  label: string;
  /** Why there is nothing to switch. */
  note?: string | null;
  /**
   * Leaves out the line above the row, so that lines stand only between rows: three rows get two.
   */
  first: boolean;
  children: ReactNode;
}

/**
 * A note also mutes the colour of the label, which sets a row that can't be switched apart from
 * the others.
 */
const Row = ({ label, note, first, children }: RowProps) => (
  <View style={[styles.row, !first && styles.divider]}>
    <View style={styles.texts}>
      <Text color={note ? colors.neutral600 : agentColors.text} style={agentType.body}>
        {label}
      </Text>
      {note && <Note text={note} />}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: agentLayout.rowGap,
    minHeight: agentLayout.touchTarget,
    paddingHorizontal: agentLayout.cardPadding,
    paddingVertical: space.x2,
  },
  divider: { borderTopWidth: 1, borderTopColor: agentColors.border },
  texts: { flex: 1 },
  required: { textTransform: 'uppercase' },
});
