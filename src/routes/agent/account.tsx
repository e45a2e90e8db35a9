/*
 * Builds the agent's account page: a hero card, then grouped rows leading to other routes, then
 * the sign-out button and a build stamp. Two separate loads feed it, the agent profile and the KYC
 * profile, while the phone state comes from the user in the session. The displayed values are
 * worked out before the JSX, with a fallback for each one that is not there yet. Refreshing
 * repeats the two loads but does not touch the session user.
 */
import { router } from 'expo-router';
import { AgentApi } from '@/core/api/agent';
import { KycApi } from '@/core/api/kyc';
import { useSession } from '@/core/session';
import { isEmailUnverified } from '@/features/discovery/profile';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentHeroCard } from '@/partner/agent/AgentHeroCard';
import { maskedPayout, verificationWord } from '@/partner/agent/agentStatus';
import { EmailRow } from '@/partner/agent/EmailRow';
import { BuildStamp } from '@/runtime/BuildStamp';
import { AgentButton } from '@/runtime/portal/AgentButton';
import { AgentCard } from '@/runtime/portal/AgentCard';
import { AgentNavRow } from '@/runtime/portal/AgentNavRow';
import { AgentSection } from '@/runtime/portal/AgentSection';
import { AgentShell } from '@/runtime/portal/AgentShell';
import { useSignOut } from '@/runtime/useSignOut';
import { useWorkspaceLinks } from '@/runtime/useWorkspaceLinks';
import { useLoad } from '@/ui/data/useLoad';
import { Text } from '@/ui/Text';
import { agentColors, agentType } from '@/ui/theme';

export default function AgentAccount() {
  const { t, language } = useTranslation();
  const profile = useLoad(AgentApi.profile, [], 'profile');
  // The verification word and the city come from this load, the agent code and payout number from
  // the one above, so each half of the page can fill in without the other.
  const identity = useLoad(KycApi.profile, [], 'identity');
  // Undefined while the session has no bootstrap, so the phone state and the email check below
  // both have to cope with a missing user.
  const user = useSession((state) => state.bootstrap?.user);
  const { signingOut, signOut } = useSignOut();
  const workspaceLinks = useWorkspaceLinks();
  // Destructuring undefined would throw, so an empty object stands in until the profile has
  // loaded. Both fields are then undefined and take their fallbacks.
  const { agent_code, momo_phone_e164 } = profile.data ?? {};
  // Stays undefined until the KYC profile is there, so neither the hero card nor the KYC row
  // states a status that has not been read.
  const verification = identity.data ? verificationWord(identity.data.status) : undefined;
  // Two kinds of absence are kept apart: the dash means the profile has not loaded, while the
  // words for "not provided" say that it has loaded and holds no number.
  const noPayout = profile.data ? t('agentNotProvided') : '—';
  // The payout row shows the number through maskedPayout. A loaded profile with a null or empty
  // number gives the "not provided" words; before the load the row ends in "· —".
  const payout = momo_phone_e164 ? maskedPayout(momo_phone_e164) : noPayout;
  // Only the presence of the timestamp counts, not its value. Without a session user the row reads
  // as not verified.
  const phoneState = t(user?.phone_verified_at ? 'portalVerified' : 'portalNotVerified');

  // Promise.all keeps the refresh pending until both reloads are done, unless one rejects first.
  // The agent information and payout rows share a destination because the onboarding form is where
  // the payout phone is edited. Each workspace link's label serves as React key and as translation
  // key, so labels must be unique.
  return (
    <AgentShell onRefresh={() => Promise.all([profile.reload(), identity.reload()])}>
      <Text role="heading" aria-level={1} color={agentColors.heading} style={agentType.screenTitle}>
        {t('agentProfileTitle')}
      </Text>
      <AgentHeroCard profile={profile} verification={verification} city={identity.data?.city} />

      <AgentSection title={t('agentSecAccount')}>
        <AgentCard padded={false}>
          <AgentNavRow
            divider={false}
            icon="user"
            title={t('agentPersonalInfo')}
            subtitle={t('agentPersonalInfoSub')}
            onPress={() => router.push('/account/profile')}
          />
          <AgentNavRow
            icon="id-card"
            title={t('agentAgentInfo')}
            subtitle={agent_code || t('agentAgentInfoSub')}
            onPress={() => router.push('/agent/onboarding')}
          />
          <AgentNavRow
            icon="shield-check"
            title={t('agentKyc')}
            subtitle={t('agentKycSub')}
            status={verification}
            onPress={() => router.push('/onboarding/kyc')}
          />
          <AgentNavRow
            icon="wallet"
            title={t('agentPayout')}
            subtitle={`${t('agentMomo')} · ${payout}`}
            onPress={() => router.push('/agent/onboarding')}
          />
          {isEmailUnverified(user) && <EmailRow />}
          {workspaceLinks.map(({ label, icon, to }) => (
            <AgentNavRow key={label} icon={icon} title={t(label)} onPress={() => router.push(to)} />
          ))}
        </AgentCard>
      </AgentSection>

      <AgentSection title={t('agentSecPreferences')}>
        <AgentCard padded={false}>
          <AgentNavRow
            divider={false}
            icon="bell"
            title={t('agentNotifSettings')}
            subtitle={t('agentNotifSettingsSub')}
            onPress={() => router.push('/account/notifications')}
          />
          <AgentNavRow
            icon="globe"
            title={t('agentLangRegion')}
            subtitle={language === 'fr' ? 'Français' : 'English'}
            onPress={() => router.push('/account/language')}
          />
        </AgentCard>
      </AgentSection>

      <AgentSection title={t('agentSecSecurity')}>
        <AgentCard padded={false}>
          <AgentNavRow
            divider={false}
            icon="lock"
            title={t('agentSecuritySessions')}
            subtitle={`${t('portalPhoneVerification')} · ${phoneState}`}
            onPress={() => router.push('/account/security')}
          />
          <AgentNavRow
            icon="history"
            title={t('agentLoginActivity')}
            subtitle={t('agentLoginActivitySub')}
            onPress={() => router.push('/account/login-activity')}
          />
        </AgentCard>
      </AgentSection>

      <AgentSection title={t('agentSecSupport')}>
        <AgentCard padded={false}>
          <AgentNavRow
            divider={false}
            icon="headset"
            title={t('agentHelp')}
            subtitle={t('agentHelpSub')}
            onPress={() => router.push('/support/faq')}
          />
          <AgentNavRow
            icon="file-text"
            title={t('agentPrivacyLegal')}
            subtitle={t('agentPrivacyLegalSub')}
            onPress={() => router.push('/account/privacy')}
          />
        </AgentCard>
      </AgentSection>

      <AgentButton
        variant="danger"
        icon="log-out"
        label={t('signOutSecurely')}
        loading={signingOut}
        onPress={signOut}
      />
      <BuildStamp />
    </AgentShell>
  );
}
