/*
 * Registers a customer, or tells insurers, brokers and agents that they join by invitation. The
 * form passes a local check first, then createAccount sends it and takes one of three ways on:
 * signed in at once, over to verify-code, or a password login with the details just registered.
 * Problems found here and refusals from the server are kept apart and merged when the fields are
 * drawn. A lockout goes to AuthScreen instead of the fields.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AccountTypeSelector } from '@/auth/AccountTypeSelector';
import { AuthScreen } from '@/auth/AuthScreen';
import { finishSignIn } from '@/auth/finishSignIn';
import { SignUpFields } from '@/auth/SignUpFields';
import {
  changeForm,
  EMPTY_FORM,
  type FieldErrors,
  registration,
  type SignUpForm,
  signUpProblems,
  signUpRefusals,
} from '@/auth/signUpForm';
import { TextLink } from '@/auth/TextLink';
import { TrustStrip } from '@/auth/TrustStrip';
import { useAttempt } from '@/auth/useAttempt';
import { AuthApi, type SignInChallenge } from '@/core/api/auth';
import { isLockout } from '@/core/domain/lockout';
import { Preferences } from '@/core/preferences';
import { hasTokens } from '@/core/request';
import { useFieldErrors } from '@/forms/useFieldErrors';
import { useLanguage } from '@/i18n/language';
import { useTranslation } from '@/i18n/useTranslation';
import { Notice } from '@/ui/kit/Notice';
import { SubmitButton } from '@/ui/kit/SubmitButton';
import { Text } from '@/ui/Text';
import { authColors, colors, space } from '@/ui/theme';

/**
 * The keys also form the type of the selected account through as const, so a new entry widens that
 * type as well.
 */
const ACCOUNT_TYPES = [
  { key: 'CUSTOMER', label: 'customer', icon: 'users' },
  { key: 'INSURER', label: 'insurer', icon: 'building' },
  { key: 'BROKER', label: 'broker', icon: 'handshake' },
  { key: 'AGENT', label: 'agent', icon: 'user' },
] as const;

/**
 * CUSTOMER is left out on purpose of the types: the lookup sits in the branch where the type has
 * been narrowed to the other three. A new account type needs a text here too, or that lookup fails
 * strict type checking.
 */
const PARTNER_TEXT = {
  INSURER: 'partnersInvitationInsurers',
  BROKER: 'partnersInvitationBrokers',
  AGENT: 'partnersInvitationAgents',
} as const;

export default function SignUp() {
  const { t } = useTranslation();
  const [type, setType] = useState<(typeof ACCOUNT_TYPES)[number]['key']>('CUSTOMER');
  // Held here and not in the fields, so what was typed survives a look at a partner type, which
  // unmounts SignUpFields.
  const [form, setForm] = useState(EMPTY_FORM);
  const [refused, setRefused] = useState<FieldErrors>({});
  const [busy, setBusy] = useState(false);
  const { error, setError, lockedFor, locked, unlock, attempt } = useAttempt();
  // The check yields copy keys, translated here, so the messages follow the current language.
  const { errors, isValid } = useFieldErrors((): FieldErrors => {
    const problems = Object.entries(signUpProblems(form));
    return Object.fromEntries(problems.map(([field, key]) => [field, t(key)]));
  });

  const change = (part: Partial<SignUpForm>) => {
    // Updating from the last form keeps two changes made in the same tick from overwriting each
    // other.
    setForm((last) => changeForm(last, part));
    // What the server said of a field says nothing of what is typed there now.
    setRefused((last) => Object.fromEntries(Object.entries(last).filter(([field]) => !(field in part))));
  };

  // Old refusals go first, so a new try starts without the server's earlier verdict. A form that
  // fails the local check ends here and sends nothing.
  const submit = async () => {
    setError('');
    setRefused({});
    if (!isValid()) return;
    const failure = await attempt(setBusy, t('signUpFailed'), () => createAccount(form));
    // A lockout is about waiting, not about a field, so it must not be turned into field errors.
    // Where a field has both kinds, the local error wins, because errors is spread after refused.
    if (!isLockout(failure)) setRefused(signUpRefusals(failure));
  };

  return (
    <AuthScreen
      dark
      heading={t('signUpHeading')}
      subheading={t('signUpSubheading')}
      inHero={
        <AccountTypeSelector
          options={ACCOUNT_TYPES.map((option) => ({ ...option, label: t(option.label) }))}
          value={type}
          onChange={setType}
        />
      }
      lockedFor={lockedFor}
      onUnlock={unlock}
    >
      {type === 'CUSTOMER' ? (
        <>
          <SignUpFields form={form} errors={{ ...refused, ...errors }} onChange={change} />
          <Notice tone="error" text={error} />
          <SubmitButton
            variant="brand"
            icon="arrow-right"
            label={t(busy ? 'creating' : 'createAccount')}
            loading={busy}
            disabled={locked}
            onPress={submit}
          />
        </>
      ) : (
        <View style={styles.partners}>
          <Text type="cardTitle" role="heading" aria-level={2}>
            {t('partnersByInvitation')}
          </Text>
          <Text color={authColors.textSecondary}>{t(PARTNER_TEXT[type])}</Text>
          <TextLink label={t('haveInvitationCode')} onPress={() => router.push('/(auth)/invitation')} />
          <TextLink label={t('continueAsCustomer')} onPress={() => setType('CUSTOMER')} />
        </View>
      )}

      <View style={styles.signIn}>
        <Text color={authColors.textSecondary}>{t('alreadyHaveAccount')}</Text>
        <TextLink label={t('signIn')} onPress={() => router.dismissTo('/(auth)/sign-in')} />
      </View>
      <View style={styles.hairline} />
      <TrustStrip
        items={[
          { icon: 'shield-check', label: t('welcomeLicensed') },
          { icon: 'credit-card', label: t('welcomeSecurePayments') },
          { icon: 'badge-check', label: t('welcomeVerifiedProducts') },
        ]}
      />
    </AuthScreen>
  );
}

/** The server signs the new customer in at once, has sent a code, or does neither. */
async function createAccount(form: SignUpForm): Promise<void> {
  // Failures are left to throw, since the caller runs this inside attempt and reads the refusals
  // from what comes back.
  const account = registration(form);
  const { phone_e164: phone, verification_channel: chosen } = account;
  const answer = await AuthApi.register(account);
  // Both preferences are written once the account exists and before any of the exits below, so
  // they hold whichever way the person goes on.
  await Preferences.setPendingOnboarding(true);
  // True when the app's language differs from the locale the account was registered with, false
  // when they match. The store is read through getState because hooks cannot be used outside a
  // component.
  await Preferences.setLanguageUntold(useLanguage.getState().language !== account.locale);
  if (hasTokens(answer)) return finishSignIn(answer);

  // The answer may be empty, hence the fallback object. The channel named by the server goes
  // before the chosen one.
  const { verification_channel: channel = chosen, ...first } = (answer ?? {}) as Partial<SignInChallenge>;
  // A code already sent is used as it is. With none, a phone channel asks for one now, but a
  // choice of email does not, because this request goes to the phone.
  const sent = first.challenge_id || chosen === 'email' ? first : await AuthApi.requestOtp(phone, chosen);
  // Without a challenge there is nothing to verify, so the password just registered signs the
  // person in.
  if (!sent.challenge_id) return finishSignIn(await AuthApi.passwordLogin(phone, form.password));

  // The server may leave the lifetime out. The next screen accepts only a number above zero and
  // otherwise counts from its own 300 seconds.
  const expiresIn = String(sent.expires_in ?? '');
  router.push({
    pathname: '/(auth)/verify-code',
    params: { challengeId: sent.challenge_id, phone, channel, expiresIn },
  });
}

const styles = StyleSheet.create({
  partners: { gap: space.x3 },
  signIn: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  hairline: { height: 1, backgroundColor: colors.neutral200 },
});
