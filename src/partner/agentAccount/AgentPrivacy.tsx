/*
 * Brings together the legal documents, the requests an agent can make about her data, her consents
 * and the deletion of the account. One usePrivacy object is created at the top and passed down, so
 * all sections share its state: `doing` names the running action, and the `of` of a PrivacyResult
 * names the action it reports on. Export and deletion go through `ask`; consents are changed with
 * `turn` and sent with `save`. Deletion takes two steps, as the button on the screen only opens a
 * sheet and the request starts from there.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { legalLinks } from '@/core/environment';
import { CONSENTS } from '@/features/account/privacy/consents';
import { PrivacyRequests } from '@/features/account/privacy/PrivacyRequests';
import { PrivacyResult } from '@/features/account/privacy/PrivacyResult';
import { usePrivacy } from '@/features/account/privacy/usePrivacy';
import { LocationAutofillSetting } from '@/forms/location/LocationAutofillSetting';
import { useTranslation } from '@/i18n/useTranslation';
import { openLink } from '@/platform/links';
import { AgentButton } from '@/runtime/portal/AgentButton';
import { AgentCard } from '@/runtime/portal/AgentCard';
import { AgentLoadGate } from '@/runtime/portal/AgentLoadGate';
import { AgentNavRow } from '@/runtime/portal/AgentNavRow';
import { AgentSection } from '@/runtime/portal/AgentSection';
import { AgentShell } from '@/runtime/portal/AgentShell';
import { useRuntime } from '@/runtime/useRuntime';
import { Icon } from '@/ui/kit/Icon';
import { Sheet } from '@/ui/kit/Sheet';
import { SwitchRow } from '@/ui/kit/SwitchRow';
import { Text } from '@/ui/Text';
import { agentColors, agentIcon, agentLayout, agentType, colors, space } from '@/ui/theme';

/**
 * Taken from the hook itself, so the sections below follow its shape without a second declaration
 * to keep in step.
 */
type Privacy = ReturnType<typeof usePrivacy>;

/** An agent's data: what she signed, what she allows, and the way out. */
export function AgentPrivacy() {
  const { t } = useTranslation();
  const privacy = usePrivacy();
  // The bootstrap may not be there yet, so legalLinks is also called with undefined and has to
  // return links for that case.
  const links = legalLinks(useRuntime((state) => state.bootstrap?.legal));
  // Only tells whether the sheet is open. Closing the sheet or pressing cancel changes nothing
  // else and asks for nothing.
  const [isLeaving, setLeaving] = useState(false);

  const open = async (url: string) => {
    // The last message is cleared first, so that an old failure doesn't stay on screen while
    // another link opens.
    privacy.say(null);
    // A falsy answer from openLink counts as a failure. After a success nothing more is said, and
    // the message stays cleared.
    if (!(await openLink(url))) privacy.say(t('openLinkFailed'));
  };

  return (
    <AgentShell variant="drilldown" title={t('agentPrivacyLegal')}>
      <LegalDocuments open={open} links={links} />
      <PrivacyResult privacy={privacy} of="link" />
      <AgentSection title={t('agentDataPrivacy')}>
        <OwnData privacy={privacy} />
        {privacy.requests.length > 0 && (
          <AgentCard>
            <PrivacyRequests requests={privacy.requests} />
          </AgentCard>
        )}
      </AgentSection>
      <AgentSection title={t('agentDangerZone')}>
        <AgentCard tone="danger" style={styles.danger}>
          <Text color={colors.dangerText} style={agentType.cardTitle}>
            {t('deleteAccount')}
          </Text>
          <Text color={agentColors.text} style={agentType.secondary}>
            {t('privacyRetentionNote')}
          </Text>
          <AgentButton
            variant="danger"
            icon="user-x"
            label={t('deleteAccount')}
            loading={privacy.doing === 'DELETE'}
            onPress={() => setLeaving(true)}
          />
          <PrivacyResult privacy={privacy} of="DELETE" />
        </AgentCard>
      </AgentSection>
      <Sheet visible={isLeaving} title={t('agentDeleteConfirmTitle')} onClose={() => setLeaving(false)}>
        <Text style={agentType.body}>{t('agentDeleteConfirmBody')}</Text>
        <Text color={colors.neutral600} style={agentType.secondary}>
          {t('privacyRetentionNote')}
        </Text>
        <AgentButton
          variant="danger"
          label={t('agentDeleteConfirm')}
          onPress={() => {
            // The sheet closes before the request starts, because progress and outcome are shown
            // on the screen behind it: the danger button is loading while `doing` is `DELETE`, and
            // the result appears below that button.
            setLeaving(false);
            // Nothing waits for this promise; the outcome reaches the screen through `privacy`.
            void privacy.ask('DELETE');
          }}
        />
        <AgentButton
          variant="secondary"
          label={t('agentDeleteWebPage')}
          onPress={() => open(links.accountDeletion)}
        />
        <AgentButton variant="secondary" label={t('cancel')} onPress={() => setLeaving(false)} />
      </Sheet>
    </AgentShell>
  );
}

interface LegalProps {
  links: ReturnType<typeof legalLinks>;
  /**
   * The rows ignore what it returns, so an async function fits here too.
   */
  open: (url: string) => unknown;
}

/**
 * The privacy policy and the terms open links. The three agent documents have no press handler and
 * say that they will be available soon. `as const` keeps their names as literal types, so that `t`
 * gets exact keys and not just any string.
 */
function LegalDocuments({ links, open }: LegalProps) {
  const { t } = useTranslation();
  return (
    <AgentSection title={t('privacyLegalDocs')}>
      <AgentCard padded={false}>
        <AgentNavRow
          divider={false}
          icon="shield"
          title={t('privacyPolicy')}
          onPress={() => open(links.privacy)}
        />
        <AgentNavRow icon="file-text" title={t('termsOfUse')} onPress={() => open(links.terms)} />
        {(['agentDocAgreement', 'agentDocCommission', 'agentDocComplaints'] as const).map((document) => (
          <AgentNavRow
            key={document}
            icon="file-text"
            title={t(document)}
            subtitle={t('agentAvailableSoon')}
            chevron={false}
          />
        ))}
      </AgentCard>
    </AgentSection>
  );
}

/**
 * The export is asked for at the first press, without the confirmation that a deletion needs. Its
 * row shows as busy while `doing` is `EXPORT`.
 */
function OwnData({ privacy }: { privacy: Privacy }) {
  const { t } = useTranslation();
  // Folding removes Consents from the screen, but switches that were turned and not yet saved are
  // held by `privacy` and not by that component, so they outlast it.
  const [isOpen, setOpen] = useState(false);
  return (
    <AgentCard padded={false}>
      <AgentNavRow
        divider={false}
        icon="download"
        title={t('agentDownloadData')}
        subtitle={t('privacyExport')}
        busy={privacy.doing === 'EXPORT'}
        onPress={() => privacy.ask('EXPORT')}
      />
      <PrivacyResult privacy={privacy} of="EXPORT" />
      <AgentNavRow
        icon="pencil"
        title={t('privacyCorrection')}
        subtitle={t('agentCorrectionSub')}
        onPress={privacy.askForCorrection}
      />
      <AgentNavRow
        icon="history"
        title={t('agentConsentHistory')}
        subtitle={t('privacyConsentPrefs')}
        chevron={false}
        right={
          <Icon
            name={isOpen ? 'chevron-down' : 'chevron-right'}
            size={agentIcon.small}
            color={agentColors.muted}
          />
        }
        expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
      />
      {isOpen && <Consents privacy={privacy} />}
    </AgentCard>
  );
}

/**
 * The gate holds the switches back until the consents have loaded. Its render function ignores the
 * loaded value, because each row asks `privacy` by purpose. The save button needs `changed`, so it
 * stays disabled while there is nothing to save.
 */
function Consents({ privacy }: { privacy: Privacy }) {
  const { t, date } = useTranslation();
  return (
    <View style={styles.consents}>
      <View style={styles.required}>
        <Text style={[agentType.cardTitle, styles.fill]}>{t('privacyProcessing')}</Text>
        <Icon name="lock" size={14} color={agentColors.secondary} />
        <Text color={colors.neutral600} style={agentType.caption}>
          {t('privacyRequired')}
        </Text>
      </View>
      <AgentLoadGate {...privacy.consents} rows={2}>
        {() =>
          CONSENTS.map(({ purpose }) => {
            // A purpose without a record falls back to an empty object. Both fields are then
            // undefined, and the row says that nothing was ever recorded.
            const { updated_at, notice_version } = privacy.recordOf(purpose) ?? {};
            const when = updated_at
              ? t('agentConsentUpdated', { date: date(updated_at, true) })
              : t('agentNeverRecorded');
            // The version is added only if there is one: a record with version 3 shows its date
            // text followed by `· v3`.
            return (
              <SwitchRow
                key={purpose}
                label={t(`consent_${purpose}`)}
                body={notice_version ? `${when} · v${notice_version}` : when}
                on={privacy.isOn(purpose)}
                onChange={(on) => privacy.turn(purpose, on)}
              />
            );
          })
        }
      </AgentLoadGate>
      <AgentButton
        label={t('privacySaveConsents')}
        loading={privacy.doing === 'save'}
        disabled={!privacy.changed}
        onPress={privacy.save}
      />
      <PrivacyResult privacy={privacy} of="save" />
      <LocationAutofillSetting />
    </View>
  );
}

const styles = StyleSheet.create({
  danger: { gap: space.x2 },
  consents: {
    gap: space.x3,
    padding: agentLayout.cardPadding,
    borderTopWidth: 1,
    borderTopColor: agentColors.border,
    backgroundColor: agentColors.surfaceSoft,
  },
  required: { flexDirection: 'row', alignItems: 'center', gap: space.x2, minHeight: agentLayout.touchTarget },
  fill: { flex: 1 },
});
