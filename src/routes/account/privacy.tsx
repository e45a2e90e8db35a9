/*
 * Gathers the consent switches, the legal documents and the requests about the user's own data on
 * one screen. All of it except the location setting and the legal part runs through a single
 * usePrivacy object. Consent changes wait for the footer button, while export and deletion are
 * asked for from their own rows. Users of the agent portal get a different screen.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { CONSENTS } from '@/features/account/privacy/consents';
import { LegalLinks } from '@/features/account/privacy/LegalLinks';
import { PrivacyRequests } from '@/features/account/privacy/PrivacyRequests';
import { PrivacyResult } from '@/features/account/privacy/PrivacyResult';
import { usePrivacy } from '@/features/account/privacy/usePrivacy';
import { LocationAutofillSetting } from '@/forms/location/LocationAutofillSetting';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentPrivacy } from '@/partner/agentAccount/AgentPrivacy';
import { useIsAgentPortal } from '@/runtime/portal/useIsAgentPortal';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { ErrorState } from '@/ui/data/ErrorState';
import { InlineFailure } from '@/ui/data/InlineFailure';
import { LoadingState } from '@/ui/data/LoadingState';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Notice } from '@/ui/kit/Notice';
import { Press } from '@/ui/kit/Press';
import { Screen } from '@/ui/kit/Screen';
import { Spinner } from '@/ui/kit/Spinner';
import { SwitchRow } from '@/ui/kit/SwitchRow';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function Privacy() {
  // Privacy itself loads nothing: usePrivacy is called in StandardPrivacy, so it does not run for
  // the agent portal.
  return useIsAgentPortal() ? <AgentPrivacy /> : <StandardPrivacy />;
}

function StandardPrivacy() {
  const { t } = useTranslation();
  // The switches read isOn and report to turn by purpose, and save takes no values, so the edited
  // consents are held in the hook and not here.
  const privacy = usePrivacy();
  // The name in doing decides which control shows progress: "save" is the footer button, "EXPORT"
  // and "DELETE" are their rows. The outcome is matched by result.of in the same way, so a message
  // appears beside the control that caused it; the footer shows it for "save" alone.
  const { consents, requestsLoad, doing, result } = privacy;

  // Consents and requests load apart from each other, so a failure of one leaves the other usable.
  // The switches wait for consents.data, because a consent that is not known yet must not look
  // switched off. The test is on the data and not on loading, so switches already drawn stay
  // during a reload. A requests error is shown inline just when there is no data; otherwise
  // StaleNote is what receives the load.
  return (
    <Screen
      footer={
        <CtaBar>
          {result?.of === 'save' && <Notice tone={result.ok ? 'ok' : 'error'} text={result.text} />}
          <Button
            label={t('privacySaveConsents')}
            loading={doing === 'save'}
            disabled={!privacy.changed}
            onPress={privacy.save}
          />
        </CtaBar>
      }
    >
      <BrandHeader title={t('privacyPageTitle')} subtitle={t('privacyPageSubtitle')} />

      <HeadedSection title={t('privacyConsentPrefs')}>
        {!consents.data &&
          (consents.loading ? (
            <LoadingState />
          ) : (
            <ErrorState error={consents.error} onRetry={consents.reload} />
          ))}
        <Card>
          <RequiredRow />
          {consents.data &&
            CONSENTS.map(({ purpose, icon, tint }) => (
              <SwitchRow
                key={purpose}
                icon={icon}
                tint={tint}
                label={t(`consent_${purpose}`)}
                body={t(`consent_${purpose}_body`)}
                on={privacy.isOn(purpose)}
                onChange={(on) => privacy.turn(purpose, on)}
              />
            ))}
        </Card>
        <Card>
          <LocationAutofillSetting />
        </Card>
      </HeadedSection>

      <HeadedSection title={t('privacyLegalDocs')}>
        <LegalLinks />
        <Button variant="tertiary" label={t('termsAndPrivacy')} onPress={() => router.push('/terms')} />
      </HeadedSection>

      <HeadedSection title={t('privacyYourData')}>
        <Card>
          <Text color={colors.neutral700}>{t('privacyYourDataBody')}</Text>
          <AskRow
            icon="download"
            tint="blue"
            label={t('privacyExport')}
            busy={doing === 'EXPORT'}
            onPress={() => privacy.ask('EXPORT')}
          />
          <PrivacyResult privacy={privacy} of="EXPORT" />
          <AskRow
            icon="pencil"
            tint="gold"
            label={t('privacyCorrection')}
            onPress={privacy.askForCorrection}
          />
          <AskRow
            icon="trash-2"
            tint="red"
            label={t('privacyDelete')}
            busy={doing === 'DELETE'}
            onPress={() => privacy.ask('DELETE')}
          />
          <PrivacyResult privacy={privacy} of="DELETE" />
          <StaleNote record={requestsLoad} />
          <PrivacyRequests requests={privacy.requests} />
          {!requestsLoad.data && Boolean(requestsLoad.error) && (
            <InlineFailure error={requestsLoad.error} onRetry={requestsLoad.reload} />
          )}
        </Card>
      </HeadedSection>

      <Banner icon="info" title={t('privacyImportant')} body={t('privacyRetentionNote')} />
    </Screen>
  );
}

/** Without it there is no insurance: nothing to switch. */
function RequiredRow() {
  // Takes no props and does not depend on the loaded consents, so the row is there while they load
  // and after they fail. A lock and a word stand where the rows below have their switch.
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <TintedIcon icon="shield-check" tint="blue" size={40} />
      <View style={styles.texts}>
        <Text type="label">{t('privacyProcessing')}</Text>
        <Text type="meta" color={colors.neutral600}>
          {t('privacyProcessingBody')}
        </Text>
      </View>
      <View style={styles.required}>
        <Icon name="lock" size={16} color={colors.neutral600} />
        <Text type="caption" color={colors.neutral600}>
          {t('privacyRequired')}
        </Text>
      </View>
    </View>
  );
}

/**
 * Props of a row that starts a request about the user's data.
 */
interface AskProps {
  icon: IconName;
  /**
   * Colours the icon, and "red" turns the label to the danger colour as well.
   */
  tint: 'blue' | 'gold' | 'red';
  label: string;
  /**
   * May be left out, as the correction row does, and then counts as false.
   */
  busy?: boolean;
  onPress: () => void;
}

/**
 * The row is disabled while busy, which keeps a second press from sending the same request again.
 * With doing at "EXPORT", the export row is blocked and shows a spinner in place of its chevron,
 * and it returns to normal when doing changes.
 */
function AskRow({ icon, tint, label, busy = false, onPress }: AskProps) {
  // An undefined colour leaves the label to the default of Text, so just the red row differs. The
  // busy state is also set as aria-busy, since the spinner alone is a visual sign.
  return (
    <Press label={label} aria-busy={busy} disabled={busy} onPress={onPress} style={styles.row}>
      <TintedIcon icon={icon} tint={tint} size={40} />
      <Text type="label" color={tint === 'red' ? colors.dangerText : undefined} style={styles.texts}>
        {label}
      </Text>
      {busy ? <Spinner /> : <Icon name="chevron-right" size={20} color={colors.neutral500} />}
    </Press>
  );
}

/**
 * RequiredRow and AskRow share row and texts, so a change here moves both. The flex on texts
 * pushes the lock, chevron or spinner to the far edge, and the minimum height keeps short rows
 * easy to press.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3, minHeight: 56 },
  texts: { flex: 1, gap: space.x1 },
  required: { flexDirection: 'row', alignItems: 'center', gap: space.x1 },
});
