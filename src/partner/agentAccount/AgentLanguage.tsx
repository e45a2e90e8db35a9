/*
 * Lets an agent choose language and time zone, and shows how dates and times then look. The
 * language goes through useLanguageChoice: a chip changes the choice, and the footer button saves
 * it. The country, currency, date and time rows only inform, so they have neither a press handler
 * nor a chevron. TimezonePicker gets nothing from this screen, and the footer button takes no
 * account of it.
 */
import { router } from 'expo-router';
import { TimezonePicker } from '@/features/account/settings/TimezonePicker';
import { LANGUAGES, useLanguageChoice } from '@/features/account/settings/useLanguageChoice';
import { timeOf } from '@/i18n/dayAndTime';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentButton } from '@/runtime/portal/AgentButton';
import { AgentCard } from '@/runtime/portal/AgentCard';
import { AgentNavRow } from '@/runtime/portal/AgentNavRow';
import { AgentSection } from '@/runtime/portal/AgentSection';
import { AgentShell } from '@/runtime/portal/AgentShell';
import { actionErrorText } from '@/ui/kit/actionErrorText';
import { ChoiceChips } from '@/ui/kit/ChoiceChips';
import { Notice } from '@/ui/kit/Notice';
import { Text } from '@/ui/Text';
import { agentType, colors } from '@/ui/theme';

/** An agent's language, and how the app writes dates, times and money. */
export function AgentLanguage() {
  const { t, date, timeZone, language } = useTranslation();
  // `changed` keeps the save button disabled until the choice differs, and `saving` shows its
  // progress. An error is turned into text with a general failure message to fall back on; with
  // nothing to report, the notices get null.
  const { chosen, choose, changed, save, saving, saved, error } = useLanguageChoice();
  // One instant feeds both samples, so the date row and the time row agree. It is read anew on
  // each render, and no timer here moves it on.
  const now = Date.now();
  return (
    <AgentShell
      variant="drilldown"
      title={t('agentLangRegion')}
      footer={
        <AgentButton label={t('agentSaveChanges')} loading={saving} disabled={!changed} onPress={save} />
      }
    >
      <Text color={colors.neutral600} style={agentType.body}>
        {t('agentLangRegionLead')}
      </Text>
      <AgentSection title={t('language')}>
        <ChoiceChips label={t('language')} options={LANGUAGES} value={chosen} onChange={choose} />
        <Notice tone="error" text={error ? actionErrorText(error, t('actionFailed')) : null} />
        <Notice tone="ok" text={saved ? t('savedToAccount') : null} />
      </AgentSection>
      <AgentSection title={t('agentRegionSection')}>
        <AgentCard padded={false}>
          <AgentNavRow
            divider={false}
            chevron={false}
            icon="globe"
            title={t('agentCountry')}
            subtitle={t('agentCountryValue')}
          />
          <AgentNavRow
            chevron={false}
            icon="banknote"
            title={t('agentCurrency')}
            subtitle={t('agentCurrencyValue')}
          />
          <AgentNavRow chevron={false} icon="calendar" title={t('agentDateFormat')} subtitle={date(now)} />
          <AgentNavRow
            chevron={false}
            icon="clock"
            title={t('agentTimeFormat')}
            subtitle={`${t('agentTimeFormat24')} · ${timeOf(now, timeZone, language)}`}
          />
        </AgentCard>
      </AgentSection>
      <TimezonePicker />
      <AgentCard padded={false}>
        <AgentNavRow
          divider={false}
          icon="bell"
          title={t('langNotifPrefs')}
          subtitle={t('langChannelsBody')}
          onPress={() => router.push('/account/notifications')}
        />
      </AgentCard>
    </AgentShell>
  );
}
