/*
 * Checks a one-time code and counts down both its life and the wait before another may be
 * requested. The challenge starts from the route parameters and is replaced by a resend, so verify
 * works with the latest one. While the screen is open the awaited code is kept through
 * AwaitedCode, and it is forgotten on leaving. Both requests go through attempt and share its
 * error and lockout, but have separate busy flags.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AuthScreen } from '@/auth/AuthScreen';
import { AwaitedCode, type CodeParams } from '@/auth/awaitedCode';
import { CodeField } from '@/auth/CodeField';
import { finishSignIn } from '@/auth/finishSignIn';
import { useAttempt } from '@/auth/useAttempt';
import { AuthApi } from '@/core/api/auth';
import { formatCountdown, isLockout, lockoutSeconds } from '@/core/domain/lockout';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { Notice } from '@/ui/kit/Notice';
import { CODE_LENGTH } from '@/ui/kit/oneTimeCode';
import { Text } from '@/ui/Text';
import { authColors, space } from '@/ui/theme';
import { secondsUntil, useClock } from '@/ui/useClock';

/**
 * Besides naming the channel in the text, this decides which channels are known: resend passes on
 * only a channel listed here.
 */
const VIA: Readonly<Record<string, CopyKey>> = { whatsapp: 'viaWhatsapp', sms: 'viaSms', email: 'viaEmail' };
const RESEND_AFTER_S = 60;
const DEFAULT_LIFE_S = 300;

/** The moments of a code, which was sent just now unless told. */
function momentsOf(life?: number | string, sentAt?: string) {
  // Number of a missing value is NaN, which is falsy, so an absent moment becomes the present one.
  const since = Number(sentAt) || Date.now();
  // Text that is no number, zero and negatives all fail this comparison and get the default life.
  const seconds = Number(life) > 0 ? Number(life) : DEFAULT_LIFE_S;
  // In milliseconds. Sent at 1,000,000 with a life of '120', a code expires at 1,120,000 and may
  // be sent again from 1,060,000.
  return { since, expiresAt: since + seconds * 1000, resendAt: since + RESEND_AFTER_S * 1000 };
}

export default function VerifyCode() {
  const { challengeId, phone, channel = '', expiresIn, sentAt, invite } = useLocalSearchParams<CodeParams>();
  const { t } = useTranslation();
  const [challenge, setChallenge] = useState(challengeId);
  const [code, setCode] = useState('');
  // The initializer runs once, so a code without a sentAt does not get a new starting moment on
  // each render.
  const [sent, setSent] = useState(() => momentsOf(expiresIn, sentAt));
  const [verifying, setVerifying] = useState(false);
  const [sending, setSending] = useState(false);
  const [info, setInfo] = useState('');
  const { error, setError, typing, lockedFor, locked, unlock, attempt } = useAttempt();

  // Taken out as a plain number so that the effect depends on its value. A lockout replaces the
  // sent object but not the expiry, and so does not rerun the effect.
  const { expiresAt } = sent;
  useEffect(() => {
    if (challenge && phone)
      void AwaitedCode.keep({ challengeId: challenge, phone, channel, invite, expiresAt });
    // React runs this before the effect runs again as well as on unmount, so after a resend the
    // old challenge is dropped and the new one kept.
    return () => void AwaitedCode.forget();
  }, [challenge, phone, channel, invite, expiresAt]);

  // The clock can be up to a second older than a code that has just been sent.
  const now = Math.max(useClock(), sent.since);
  // With a code sent at 10,000 and a clock still at 9,400, now is 10,000, so a life of 300 seconds
  // starts with exactly 300,000 ms to go.
  const left = secondsUntil(expiresAt, now);
  const wait = secondsUntil(sent.resendAt, now);
  const byEmail = channel === 'email';
  const via = VIA[channel] ? t(VIA[channel]) : '';

  const verify = () => {
    // The screen can be opened without its parameters, and then there is no challenge to check a
    // code against.
    if (!challenge || !phone) return setError(t('otpIncomplete'));
    void attempt(setVerifying, t('otpVerifyFailed'), async () => {
      await finishSignIn(await AuthApi.verifyOtp(challenge, phone, code), invite);
    });
  };

  const resend = async () => {
    if (!phone) return;
    setInfo('');
    const failure = await attempt(setSending, t('otpResendFailed'), async () => {
      const answer = await AuthApi.requestOtp(phone, VIA[channel] && channel);
      // The typed digits belong to the former challenge, so the code is emptied along with the
      // change. The new moments count from now, as momentsOf gets no sentAt.
      setChallenge(answer.challenge_id);
      setCode('');
      setSent(momentsOf(answer.expires_in));
      setInfo(t('otpResent'));
    });
    if (isLockout(failure)) {
      // The resend button waits out the lockout, while expiresAt stays as it was because no new
      // code was sent. A lockout of 90 seconds puts resendAt 90,000 ms after since.
      const since = Date.now();
      setSent((last) => ({ ...last, since, resendAt: since + lockoutSeconds(failure) * 1000 }));
    }
  };

  const resendLabel = () => {
    if (sending) return t('sending');
    return wait > 0 ? t('otpResendIn', { time: formatCountdown(wait) }) : t('otpResend');
  };

  return (
    <AuthScreen
      compact
      back
      heading={t(byEmail ? 'verifyEmailTitle' : 'verifyNumberTitle')}
      subheading={
        byEmail ? t('otpSentEmail', { via }) : t('otpSentPhone', { via, phone: phone || t('yourPhone') })
      }
      lockedFor={lockedFor}
      onUnlock={unlock}
    >
      <View style={styles.field}>
        <Text type="label">{t('securityCode')}</Text>
        <CodeField
          aria-label={t('securityCode')}
          placeholder="000000"
          value={code}
          onChangeText={typing(setCode)}
          error={error}
          editable={!locked}
        />
      </View>
      <Text
        type="meta"
        // Speaking every tick would leave no time for anything else.
        aria-live={left % 30 === 0 ? 'polite' : 'off'}
        color={left > 0 ? authColors.textSecondary : authColors.dangerText}
        style={styles.figures}
      >
        {left > 0 ? t('otpExpiresIn', { time: formatCountdown(left) }) : t('otpExpired')}
      </Text>
      <Button
        variant="brand"
        label={t('verifyContinue')}
        loading={verifying}
        disabled={code.length !== CODE_LENGTH || left === 0 || locked}
        onPress={verify}
      />
      {!byEmail && (
        <Button
          variant="brandOutline"
          label={resendLabel()}
          disabled={wait > 0 || sending || locked}
          onPress={resend}
        />
      )}
      <Notice tone="ok" text={info} />
      <Text type="meta" color={authColors.slate500} style={styles.centred}>
        {t('otpWarning')}
      </Text>
    </AuthScreen>
  );
}

/**
 * Digits of equal width keep the countdown from shifting sideways as it ticks.
 */
const styles = StyleSheet.create({
  field: { gap: space.x2 },
  figures: { fontVariant: ['tabular-nums'] },
  centred: { textAlign: 'center' },
});
