/*
 * Shows the signed-in customer's profile: who they are, how complete their details are, grouped
 * links, sign-out and help. Name, contact details and role come from the session store, while
 * identity status comes from a KYC record loaded by the screen and passed down to Person and
 * Completion. Person can render without that record, but Completion waits for it. Each smaller
 * component reads the session or hook it needs itself, so the page only passes on identity.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { type EmailVerification, useEmailVerification } from '@/auth/useEmailVerification';
import { KycApi, type KycRecord } from '@/core/api/kyc';
import { statusCode } from '@/core/domain/statuses';
import { useSession } from '@/core/session';
import {
  avatarInitials,
  identityTone,
  isEmailUnverified,
  profileCompletion,
} from '@/features/discovery/profile';
import { LINK_TINTS, PROFILE_GROUPS } from '@/features/discovery/profileLinks';
import type { CopyKey } from '@/i18n/en';
import { colon } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { openLink } from '@/platform/links';
import { BuildStamp } from '@/runtime/BuildStamp';
import { useSignOut } from '@/runtime/useSignOut';
import { useWorkspaceLinks } from '@/runtime/useWorkspaceLinks';
import { BrandArt } from '@/ui/art/BrandArt';
import { PercentRing } from '@/ui/art/PercentRing';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { HeaderIconButton } from '@/ui/brand/HeaderIconButton';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Press } from '@/ui/kit/Press';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Rows } from '@/ui/kit/Rows';
import { Rule } from '@/ui/kit/Rule';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { useSupportContacts } from '@/ui/support/useSupportContacts';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * Identity is undefined until the KYC record arrives. The person card, links, sign-out and help
 * don't wait for it, so a slow or failed load still leaves the customer a way to reach support or
 * sign out.
 */
export default function Profile() {
  const { t } = useTranslation();
  const record = useLoad(KycApi.profile, [], ['identity', 'profile']);
  const identity = record.data;
  // These are appended after the fixed links of the 'profileGroupYou' group and nowhere else.
  // Renaming that group's title in PROFILE_GROUPS without changing the comparison below would drop
  // them from the page. Labels serve as row keys, so they must differ within a card.
  const workspaceLinks = useWorkspaceLinks();
  // Tints repeat through the remainder, and the count starts again in each card. With three tints,
  // say, the fourth row has index 3, and 3 % 3 = 0 gives it the first tint again.
  return (
    <Screen>
      <BrandHeader back={false} title={t('profile')} subtitle={t('profileHeaderSubtitle')} />
      <StaleNote record={record} />
      <Person identity={identity} />
      {identity && <Completion identity={identity} />}
      {PROFILE_GROUPS.map(({ title, links }) => (
        <Card key={title} style={styles.group}>
          <Text type="caption" role="heading" aria-level={2} color={colors.neutral600} style={styles.caption}>
            {t(title)}
          </Text>
          <Rows>
            {[...links, ...(title === 'profileGroupYou' ? workspaceLinks : [])].map(
              ({ label, icon, to }, index) => (
                <RecordRow
                  key={label}
                  icon={icon}
                  tint={LINK_TINTS[index % LINK_TINTS.length]}
                  title={t(label)}
                  to={to}
                />
              ),
            )}
          </Rows>
        </Card>
      ))}
      <SignOut />
      <Help />
      <View style={styles.ornaments}>
        <BrandArt name="border_band" width={240} />
        <BrandArt name="logo_africa_lockup" width={160} />
      </View>
      <BuildStamp />
    </Screen>
  );
}

/**
 * Combines the session's user with the loaded KYC status. Either may be absent: the name falls
 * back to a general title, the role line and status chip are left out, and a missing email is
 * replaced by a muted text.
 */
function Person({ identity }: { identity?: KycRecord }) {
  const { t, td, language } = useTranslation();
  const user = useSession(({ bootstrap }) => bootstrap?.user);
  const role = useSession(({ activeWorkspace }) => activeWorkspace?.role_code);
  // An empty code hides the chip further down, so no identity status is claimed when there is none
  // to show.
  const status = statusCode(identity?.status);
  // The || also covers an empty name, which ?? would let through as a blank heading. The initials
  // are worked out from the stored name itself, not from this fallback.
  const name = user?.full_name || t('profile');

  // The avatar is announced by name as one image, with its initials hidden from screen readers so
  // they aren't spelled out as well. Their font scaling stops at 1.2 because the circle has a
  // fixed size and large text would spill over it.
  return (
    <Card>
      <View style={styles.row}>
        <View role="img" aria-label={name} accessible style={styles.avatar}>
          <Text type="cardTitle" color={colors.white} maxFontSizeMultiplier={1.2} aria-hidden>
            {avatarInitials(user?.full_name)}
          </Text>
        </View>
        <View style={styles.texts}>
          <Text type="cardTitle">{name}</Text>
          {role && (
            <Text type="meta" color={colors.neutral600}>
              {td(`role_${role}`, role)}
            </Text>
          )}
        </View>
        <HeaderIconButton
          icon="chevron-right"
          label={t('personalInformation')}
          onPress={() => router.push('/account/profile')}
        />
      </View>
      {status !== '' && (
        <StatusChip
          label={t('profileKyc') + colon(language) + td(`kycStatus_${status}`, status)}
          tone={identityTone(status)}
        />
      )}
      <Rule />
      <Text selectable>{user?.phone_e164}</Text>
      <Text selectable color={user?.email ? undefined : colors.neutral600}>
        {user?.email || t('noEmail')}
      </Text>
      {isEmailUnverified(user) && <VerifyEmail />}
    </Card>
  );
}

/**
 * Keyed by the full EmailVerification type, so a new state won't compile until it has a text here.
 */
const VERIFY_TEXTS: Readonly<Record<EmailVerification, CopyKey>> = {
  idle: 'emailVerify',
  busy: 'sending',
  sent: 'emailVerifySent',
  error: 'emailVerifyError',
};

/**
 * One button carries the whole exchange: its label follows the state, while isDone alone decides
 * when it can no longer be pressed. Person shows it only for a user whose email counts as
 * unverified.
 */
function VerifyEmail() {
  const { t } = useTranslation();
  const { state, isDone, send } = useEmailVerification();
  return (
    <Button variant="secondary" icon="mail" label={t(VERIFY_TEXTS[state])} disabled={isDone} onPress={send} />
  );
}

/**
 * Rendered only once a KYC record exists, so the percentage isn't worked out from an identity that
 * is still loading.
 */
function Completion({ identity }: { identity: KycRecord }) {
  const { t } = useTranslation();
  const user = useSession(({ bootstrap }) => bootstrap?.user);
  const percent = profileCompletion(user, identity);
  // Only exactly 100 removes the card; at 99 the ring and the button to the identity steps are
  // still shown.
  if (percent === 100) return null;
  return (
    <Card>
      <View style={styles.row}>
        <PercentRing percent={percent} label={t('profileCompletionA11y', { percent })} />
        <View style={styles.texts}>
          <Text type="cardTitle">{t('profileCompletion')}</Text>
          <Text type="meta" color={colors.neutral700}>
            {t('profileCompletionBody')}
          </Text>
        </View>
      </View>
      <Button label={t('profileCompleteCta')} onPress={() => router.push('/onboarding/kyc')} />
    </Card>
  );
}

/**
 * The whole row is the press target, and aria-busy tells assistive technology that a sign-out is
 * in progress, since the text itself doesn't change.
 */
function SignOut() {
  const { t } = useTranslation();
  const { signingOut, signOut } = useSignOut();
  return (
    <Card style={styles.group}>
      <Press aria-busy={signingOut} onPress={signOut} style={[styles.row, styles.signOut]}>
        <TintedIcon icon="log-out" tint="red" />
        <Text type="label" color={colors.dangerText}>
          {t('signOutSecurely')}
        </Text>
      </Press>
    </Card>
  );
}

/**
 * Chat is offered whether or not support contacts are known. The call button needs a phone number,
 * so it is left out while the contacts or their number are missing, rather than opening an empty
 * tel: link.
 */
function Help() {
  const { t } = useTranslation();
  const phone = useSupportContacts()?.phone;
  return (
    <Card style={styles.row}>
      <TintedIcon icon="headset" />
      <View style={styles.texts}>
        <Text type="label">{t('profileMoreHelp')}</Text>
        <Text type="meta" color={colors.neutral600}>
          {t('profileMoreHelpBody')}
        </Text>
      </View>
      <HeaderIconButton
        icon="message-circle"
        label={t('profileChat')}
        onPress={() => router.push('/support/new')}
      />
      {phone && (
        <HeaderIconButton
          icon="phone"
          label={t('profileCall')}
          onPress={() => void openLink(`tel:${phone}`)}
        />
      )}
    </Card>
  );
}

/**
 * Width, height and corner radius all derive from this one size: 56 / 2 = 28 rounds the square
 * into a full circle, and it stays one if the size changes.
 */
const AVATAR = 56;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  texts: { flex: 1, gap: space.x1 },
  avatar: {
    width: AVATAR,
    height: AVATAR,
    borderRadius: AVATAR / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.navy900,
  },
  group: { gap: 0, paddingVertical: space.x2 },
  caption: { paddingVertical: space.x2, textTransform: 'uppercase' },
  signOut: { minHeight: 56 },
  ornaments: { gap: space.x4 },
});
