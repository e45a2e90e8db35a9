/*
 * Shows the notification preferences as switches, with one button to save them. The rows are made
 * from the loaded object itself, one for each key, so a new key gets a row without a change here.
 * Users of the agent portal get a different screen.
 */
import { useNotificationPreferences } from '@/features/account/settings/useNotificationPreferences';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentNotificationSettings } from '@/partner/agentAccount/AgentNotificationSettings';
import { useIsAgentPortal } from '@/runtime/portal/useIsAgentPortal';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { StatePanel } from '@/ui/data/StatePanel';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import type { IconName } from '@/ui/kit/iconPaths';
import { Notice } from '@/ui/kit/Notice';
import { Screen } from '@/ui/kit/Screen';
import { SwitchRow } from '@/ui/kit/SwitchRow';

/**
 * Partial makes a lookup possibly undefined for the type checker, which is what calls for the
 * fallback below: "email" gives the mail icon, and a key that is not listed gives the plain bell.
 */
const ICONS: Partial<Record<string, IconName>> = {
  push: 'bell-ring',
  email: 'mail',
  sms: 'message-square-text',
};

export default function Preferences() {
  return useIsAgentPortal() ? <AgentNotificationSettings /> : <StandardPreferences />;
}

function StandardPreferences() {
  const { t, td } = useTranslation();
  // Flipping a switch calls turn for that one key, and save is a separate step that takes no
  // values, so the edited preferences are held in the hook. The notices and the button are drawn
  // inside the panel's child function, next to the preferences they act on.
  const { load, turn, save, saving, saved, error } = useNotificationPreferences();

  return (
    <Screen>
      <BrandHeader title={t('notifPrefsTitle')} right={null} />
      <StatePanel {...load} loadingLabel={t('notifPrefsLoading')}>
        {(preferences) => (
          <>
            <Card>
              {Object.entries(preferences).map(([key, on]) => (
                <SwitchRow
                  key={key}
                  icon={ICONS[key] ?? 'bell'}
                  tint={on ? 'blue' : 'neutral'}
                  label={td(`notifPref_${key}`, key)}
                  on={on}
                  onChange={(next) => turn(key, next)}
                />
              ))}
            </Card>
            <Notice tone="error" text={error} />
            <Notice tone="ok" text={saved ? t('notifPrefsSaved') : null} />
            <Button label={t('notifPrefsSave')} loading={saving} onPress={save} />
          </>
        )}
      </StatePanel>
    </Screen>
  );
}
