/*
 * Puts together the account screen of a portal: who is signed in, security, notification switches,
 * language, links to workspaces and signing out. The parts take no data from one another. Person
 * and security read the session store, while the settings get their switches and the language from
 * hooks of their own. What fails in the settings is told by notices there and leaves the rest of
 * the screen as it is.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEmailVerification } from '@/auth/useEmailVerification';
import { roleToPortal } from '@/core/portals';
import { useSession } from '@/core/session';
import { LegalLinks } from '@/features/account/privacy/LegalLinks';
import { LANGUAGES } from '@/features/account/settings/useLanguageChoice';
import { isEmailUnverified } from '@/features/discovery/profile';
import type { Language } from '@/i18n/copyText';
import { useTranslation } from '@/i18n/useTranslation';
import { chooseLanguage } from '@/runtime/accountLanguage';
import { BuildStamp } from '@/runtime/BuildStamp';
import { PortalScreen } from '@/runtime/portal/PortalScreen';
import type { PortalTab } from '@/runtime/portal/portalTabs';
import { useSignOut } from '@/runtime/useSignOut';
import { useWorkspaceLinks } from '@/runtime/useWorkspaceLinks';
import { AppHeader } from '@/ui/brand/AppHeader';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { InlineState } from '@/ui/data/InlineState';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ChoiceChips } from '@/ui/kit/ChoiceChips';
import { InfoRow } from '@/ui/kit/InfoRow';
import { Notice } from '@/ui/kit/Notice';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Rows } from '@/ui/kit/Rows';
import { Section } from '@/ui/kit/Section';
import { SwitchRow } from '@/ui/kit/SwitchRow';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { EMAIL_VERIFICATION_TEXTS } from '../emailVerificationTexts';
import { joined } from '../joined';
import { usePreferenceSwitches } from './usePreferenceSwitches';

/**
 * One icon for each switch that `usePreferenceSwitches` offers. A key added there needs an entry
 * here and a `portalPref_` text as well. `as const` keeps the names as literals, which the icon's
 * type asks for.
 */
const ICONS = {
  push: 'bell',
  sms: 'message-square-text',
  email: 'mail',
  renewals: 'refresh-cw',
  claims: 'shield-alert',
  payments: 'hand-coins',
} as const;

/** The account of brokers and of insurers' people. */
export function PortalAccount({ tabs }: { tabs: readonly PortalTab[] }) {
  const { t } = useTranslation();
  // `signingOut` keeps the button in its loading state for as long as the hook says so.
  const { signingOut, signOut } = useSignOut();
  const workspaceLinks = useWorkspaceLinks();
  return (
    <PortalScreen tabs={tabs}>
      <AppHeader title={t('portalAccountTitle')} subtitle={t('portalAccountSubtitle')} />
      <Person />
      <Section title={t('portalSecurity')}>
        <Security />
      </Section>
      <Settings />
      <Card>
        <Rows>
          {workspaceLinks.map(({ label, icon, to }) => (
            <RecordRow key={label} icon={icon} title={t(label)} to={to} />
          ))}
        </Rows>
      </Card>
      <Button
        variant="danger"
        icon="log-out"
        label={t('portalSignOut')}
        loading={signingOut}
        onPress={signOut}
      />
      <LegalLinks />
      <BuildStamp />
    </PortalScreen>
  );
}

function Person() {
  const { t, td } = useTranslation();
  // The bootstrap can be absent, so the user may be undefined; the name then falls back to a
  // general title and the lines below are left out.
  const user = useSession((state) => state.bootstrap?.user);
  const workspace = useSession((state) => state.activeWorkspace);
  // The role code is first mapped to its portal, and that makes the key. The code itself goes
  // along as the fallback, so a role without a text still reads as words. Without an active
  // workspace there is no role.
  const role = workspace && td(`role_${roleToPortal(workspace.role_code)}`, workspace.role_code);
  // Phone, email, and tenant with role each get a line, and a missing one leaves no gap. The text
  // of a line is also its key.
  return (
    <Card feature style={styles.person}>
      <TintedIcon round icon="user-round" size={56} />
      <View style={styles.texts}>
        <Text type="cardTitle">{user?.full_name || t('portalPartnerUser')}</Text>
        {[user?.phone_e164, user?.email, joined(workspace?.tenant_name, role)].map(
          (line) =>
            line && (
              <Text key={line} type="meta" color={colors.neutral600}>
                {line}
              </Text>
            ),
        )}
      </View>
    </Card>
  );
}

function Security() {
  const { t } = useTranslation();
  const user = useSession((state) => state.bootstrap?.user);
  // `state` picks the subtitle from the table of texts, `send` asks for the verification, and
  // `isDone` takes the press away again.
  const { state, isDone, send } = useEmailVerification();
  // The phone counts as verified as soon as the session has a time for it. The row for the email
  // is there only while the address is unverified, so a verified one is not mentioned.
  return (
    <Card>
      <RecordRow icon="fingerprint-pattern" title={t('portalBiometric')} to="/account/security" />
      <InfoRow
        label={t('portalPhoneVerification')}
        value={t(user?.phone_verified_at ? 'portalVerified' : 'portalNotVerified')}
      />
      {isEmailUnverified(user) && (
        <RecordRow
          icon="mail"
          title={t('portalEmailVerification')}
          subtitle={t(EMAIL_VERIFICATION_TEXTS[state])}
          onPress={isDone ? undefined : send}
        />
      )}
      <Text type="meta" color={colors.neutral600}>
        {t('portalSecurityNote')}
      </Text>
    </Card>
  );
}

/**
 * Switches and language are saved in different ways, so each has a failure flag of its own:
 * `failed` comes from the hook, `isUntold` is kept here.
 */
function Settings() {
  const { t, language } = useTranslation();
  // `turn` catches a failed save itself and reports it through `failed`, which is why its promise
  // can be dropped below.
  const { switches, turn, failed } = usePreferenceSwitches();
  const [isUntold, setUntold] = useState(false);
  // Both outcomes are handled, so dropping the promise leaves no unhandled rejection. A failure
  // shows the notice and the next success takes it away.
  const choose = (chosen: Language) =>
    void chooseLanguage(chosen).then(
      () => setUntold(false),
      () => setUntold(true),
    );
  // No switch is drawn before the preferences are known; until then `InlineState` stands in their
  // place. The chosen chip follows the language in use and not the last press, so it moves only
  // when the app's language does.
  return (
    <>
      <Section title={t('notificationSettings')}>
        <Card>
          <InlineState record={switches} empty={t('loadErrorShort')}>
            {(known) =>
              known.map(({ key, on }) => (
                <SwitchRow
                  key={key}
                  icon={ICONS[key]}
                  label={t(`portalPref_${key}`)}
                  on={on}
                  onChange={(next) => void turn(key, next)}
                />
              ))
            }
          </InlineState>
          <Notice tone="error" text={failed ? t('portalPrefSaveFailed') : null} />
          <Notice tone="error" text={isUntold ? t('portalLanguageOffline') : null} />
        </Card>
      </Section>
      <Section title={t('portalLanguage')}>
        <Card>
          <Text type="label">{t('portalAppLanguage')}</Text>
          <ChoiceChips
            label={t('portalAppLanguage')}
            options={LANGUAGES}
            value={language}
            onChange={choose}
          />
        </Card>
      </Section>
    </>
  );
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: space.x4 },
  texts: { flex: 1, gap: space.x1 },
});
