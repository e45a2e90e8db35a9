/*
 * Signs a person in by phone number, either with a password or with a one-time code, on one form
 * that switches between the two. Both ways share the typed phone, the busy flag and the single
 * error text, and both run their request through attempt from useAttempt. A password login ends in
 * finishSignIn, while a requested code leads on to verify-code with the details of that code as
 * route parameters. An invite in the address is carried along either path. Below the form stand
 * links to account creation and to the screens listed in PUBLIC_SCREENS.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuthScreen } from '@/auth/AuthScreen';
import { ChannelPicker } from '@/auth/ChannelPicker';
import { type Channel, PHONE_CHANNELS } from '@/auth/channels';
import { finishSignIn } from '@/auth/finishSignIn';
import { PasswordField } from '@/auth/PasswordField';
import { PhoneField } from '@/auth/PhoneField';
import { isCameroonMobile, normalizeCameroonPhone } from '@/auth/phone';
import { TextLink } from '@/auth/TextLink';
import { TrustStrip } from '@/auth/TrustStrip';
import { useAttempt } from '@/auth/useAttempt';
import { AuthApi } from '@/core/api/auth';
import { useTranslation } from '@/i18n/useTranslation';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { authColors, authIcon, colors, space } from '@/ui/theme';

export default function SignIn() {
  // The account form leads back to this one, but without its address.
  const [{ invite }] = useState(useLocalSearchParams<{ invite?: string }>());
  const { t } = useTranslation();
  // Picks the form on show and also what submit does, so the visible fields and the request cannot
  // drift apart.
  const [byCode, setByCode] = useState(false);
  const [typedPhone, setTypedPhone] = useState('');
  const [password, setPassword] = useState('');
  const [channel, setChannel] = useState<Channel>('whatsapp');
  const [busy, setBusy] = useState(false);
  // One error text serves both modes: it stands under the phone field while signing in by code and
  // under the password field otherwise, even when it is the phone that was refused.
  const { error, setError, typing, lockedFor, locked, unlock, attempt } = useAttempt();
  const { whenHere } = useAction();
  // Derived anew on every render, so the check, both requests and the forgotten-password link use
  // the same normalized number while the field keeps what was typed.
  const phone = normalizeCameroonPhone(typedPhone);

  const signIn = () =>
    attempt(setBusy, t('signInFailed'), async () => {
      // The inner await settles first, so a refused login throws before finishSignIn is reached
      // and attempt deals with the failure.
      await finishSignIn(await AuthApi.passwordLogin(phone, password), invite);
    });

  const sendCode = () =>
    attempt(setBusy, t('otpRequestFailed'), async () => {
      const { challenge_id, expires_in } = await AuthApi.requestOtp(phone, channel);
      // Route parameters travel as text, and verify-code turns these two back into numbers. The
      // moment is taken after the answer has arrived, so the countdown there includes the time
      // spent before that screen opens.
      const sent = { expiresIn: String(expires_in), sentAt: String(Date.now()) };
      const params = { challengeId: challenge_id, phone, channel, ...sent };
      // Whoever creates an account meanwhile stays there.
      await whenHere();
      // The invite is added only when there is one, which keeps an undefined value out of the
      // route parameters.
      router.push({ pathname: '/(auth)/verify-code', params: invite ? { ...params, invite } : params });
    });

  // Checks run in order and stop at the first problem, so nothing is sent with a bad number. The
  // password is asked for only in password mode: a valid phone with an empty password sends a code
  // when byCode is set, and otherwise shows passwordRequired.
  const submit = () => {
    if (!isCameroonMobile(phone)) setError(t('phoneInvalid'));
    else if (byCode) void sendCode();
    else if (!password) setError(t('passwordRequired'));
    else void signIn();
  };

  return (
    <AuthScreen
      dark
      heading={t('welcomeBack')}
      subheading={t('signInSubheading')}
      lockedFor={lockedFor}
      onUnlock={unlock}
    >
      <View style={styles.field}>
        <PhoneField
          value={typedPhone}
          onChangeText={typing(setTypedPhone)}
          error={byCode ? error : undefined}
        />
        <Text type="meta" color={authColors.slate500}>
          {t('phoneHint')}
        </Text>
      </View>

      {byCode ? (
        <ChannelPicker
          label={t('sendCodeBy')}
          options={PHONE_CHANNELS}
          value={channel}
          onChange={setChannel}
        />
      ) : (
        <View>
          <PasswordField
            placeholder={t('password')}
            value={password}
            onChangeText={typing(setPassword)}
            error={error}
          />
          <TextLink
            label={t('forgotPassword')}
            onPress={() =>
              router.push({ pathname: '/(auth)/forgot-password', params: typedPhone ? { phone } : {} })
            }
            style={styles.forgot}
          />
        </View>
      )}

      <Button
        variant="brand"
        icon="arrow-right"
        label={submitLabel()}
        loading={busy}
        disabled={locked}
        onPress={submit}
      />
      <TextLink
        label={t(byCode ? 'usePasswordInstead' : 'useOtpInstead')}
        onPress={() => {
          // The error is shared, so one left from the password field would otherwise reappear
          // under the phone field after the switch.
          setError('');
          setByCode(!byCode);
        }}
      />
      <Button
        variant="brandOutline"
        label={t('createAccount')}
        onPress={() => router.push('/(auth)/sign-up')}
      />

      <View style={styles.trust}>
        <Icon name="lock-keyhole" size={authIcon.small} color={authColors.slate500} />
        <Text type="meta" color={authColors.slate500} style={styles.trustText}>
          {t('authTrust')}
        </Text>
      </View>

      <View style={styles.caption}>
        <View style={styles.hairline} />
        <Text type="caption" color={authColors.slate500} style={styles.captionText}>
          {t('browseInsurers')}
        </Text>
        <View style={styles.hairline} />
      </View>
      <TrustStrip
        items={PUBLIC_SCREENS.map(({ icon, label, to }) => ({
          icon,
          label: t(label),
          // PUBLIC_SCREENS is a const declared further down. Reading it here works because this
          // runs at render, when the whole module has been evaluated.
          onPress: () => router.push(to),
        }))}
      />
    </AuthScreen>
  );

  function submitLabel() {
    if (busy) return t(byCode ? 'sending' : 'signingIn');
    return t(byCode ? 'sendCode' : 'signIn');
  }
}

/** What can be seen without an account. */
const PUBLIC_SCREENS = [
  { icon: 'building', label: 'insurers', to: '/institutions/insurers' },
  { icon: 'handshake', label: 'brokers', to: '/institutions/brokers' },
  { icon: 'badge-check', label: 'verifyCertificate', to: '/verify' },
  { icon: 'ticket', label: 'partnerJoinInvitation', to: '/(auth)/invitation' },
] as const;

/**
 * The two hairlines share the width the caption leaves over, and their minWidth keeps a stub on
 * either side when a long translation wraps.
 */
const styles = StyleSheet.create({
  field: { gap: space.x2 },
  forgot: { alignSelf: 'flex-end' },
  trust: { flexDirection: 'row', justifyContent: 'center', gap: space.x2 },
  trustText: { flexShrink: 1 },
  caption: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  captionText: { flexShrink: 1, textAlign: 'center' },
  hairline: { flex: 1, height: 1, minWidth: space.x4, backgroundColor: colors.neutral200 },
});
