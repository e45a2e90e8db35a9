/*
 * Resets a forgotten password in two steps on one screen. `sendCode` requests a code for the phone
 * number and keeps the challenge that comes back; `save` sends that challenge with the code and
 * the new password, then signs the user in with the answer. `resetting` decides which step is
 * shown: it turns true after the first successful request and never turns back. Both requests run
 * through `attempt` and share one busy state and one error.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { AuthScreen } from '@/auth/AuthScreen';
import { ChannelPicker } from '@/auth/ChannelPicker';
import { CodeField } from '@/auth/CodeField';
import { type Channel, PHONE_CHANNELS } from '@/auth/channels';
import { finishSignIn } from '@/auth/finishSignIn';
import { PasswordField } from '@/auth/PasswordField';
import { PhoneField } from '@/auth/PhoneField';
import { passwordProblem } from '@/auth/passwordProblem';
import { isCameroonMobile, normalizeCameroonPhone } from '@/auth/phone';
import { useAttempt } from '@/auth/useAttempt';
import { AuthApi } from '@/core/api/auth';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { Notice } from '@/ui/kit/Notice';
import { CODE_LENGTH } from '@/ui/kit/oneTimeCode';
import { Text } from '@/ui/Text';
import { authColors } from '@/ui/theme';

export default function ForgotPassword() {
  const params = useLocalSearchParams<{ phone?: string }>();
  const { t } = useTranslation();
  const [resetting, setResetting] = useState(false);
  const [typedPhone, setTypedPhone] = useState(params.phone ?? '');
  const [channel, setChannel] = useState<Channel>('whatsapp');
  // Undefined until a first request has succeeded; `save` refuses to go on without it.
  const [challenge, setChallenge] = useState<string>();
  const [code, setCode] = useState('');
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const [busy, setBusy] = useState(false);
  const [info, setInfo] = useState('');
  const { error, setError, typing, lockedFor, locked, unlock, attempt } = useAttempt();
  // Derived anew at each render, so the check, both requests and the text of the second step use
  // the same form. The second step shows no phone field, so the number stays the one the challenge
  // was requested for.
  const phone = normalizeCameroonPhone(typedPhone);

  const sendCode = () => {
    if (!isCameroonMobile(phone)) return setError(t('phoneInvalid'));
    // An earlier "sent again" notice must not stand beside a new request or its error.
    setInfo('');
    void attempt(setBusy, t('otpRequestFailed'), async () => {
      const { challenge_id } = await AuthApi.forgotPassword(phone, channel);
      // `resetting` still has its value from the render in which the button was pressed: false for
      // the first code, so only later ones are announced as sent again.
      if (resetting) setInfo(t('otpResent'));
      setChallenge(challenge_id);
      // A code typed so far belonged to the previous challenge. When the request fails, this is
      // not reached, and the old challenge and code remain usable here.
      setCode('');
      setResetting(true);
    });
  };

  const save = () => {
    if (!challenge) return setError(t('resetRequestFirst'));
    if (code.length !== CODE_LENGTH) return setError(t('resetEnterCode'));
    // Checked last, so the user sees one problem at a time, and no request leaves before all three
    // checks pass.
    const problem = passwordProblem(password, confirmation);
    if (problem) return setError(t(problem));
    void attempt(setBusy, t('resetFailed'), async () => {
      // `finishSignIn` is awaited inside the attempt, so its failure reaches `attempt` just as a
      // refused reset does.
      await finishSignIn(await AuthApi.resetPassword(phone, challenge, code, password));
    });
  };

  return (
    <AuthScreen
      compact
      back
      heading={t('resetTitle')}
      subheading={t('resetSubtitle')}
      lockedFor={lockedFor}
      onUnlock={unlock}
    >
      {resetting ? (
        <>
          <Text color={authColors.textSecondary}>{t('resetEnterBody', { phone })}</Text>
          <CodeField placeholder={t('sixDigitCode')} value={code} onChangeText={typing(setCode)} />
          <PasswordField
            fresh
            placeholder={t('newPassword')}
            value={password}
            onChangeText={typing(setPassword)}
          />
          <PasswordField
            fresh
            placeholder={t('confirmNewPassword')}
            value={confirmation}
            onChangeText={typing(setConfirmation)}
            error={error}
          />
          <Button
            variant="brand"
            label={t('saveAndSignIn')}
            loading={busy}
            disabled={locked}
            onPress={save}
          />
          <Button
            variant="brandOutline"
            label={t('sendNewCode')}
            disabled={busy || locked}
            onPress={sendCode}
          />
          <Notice tone="ok" text={info} />
        </>
      ) : (
        <>
          <PhoneField value={typedPhone} onChangeText={typing(setTypedPhone)} error={error} />
          <ChannelPicker
            label={t('sendCodeBy')}
            options={PHONE_CHANNELS}
            value={channel}
            onChange={setChannel}
          />
          <Button variant="brand" label={t('sendCode')} loading={busy} disabled={locked} onPress={sendCode} />
        </>
      )}
    </AuthScreen>
  );
}
