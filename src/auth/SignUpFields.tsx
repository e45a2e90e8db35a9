/*
 * Draws the inputs of the sign-up form, from the name to the terms, and holds none of their
 * values. Each input reports a change under its own key, and the parent merges it into the form
 * and passes the form back. Errors arrive under the same keys, already worked out; the only check
 * made here is whether the e-mail is valid, which decides the channels on offer.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/Text';
import { authColors, space, type } from '@/ui/theme';
import { AuthTextField } from './AuthTextField';
import { ChannelPicker } from './ChannelPicker';
import { ALL_CHANNELS, PHONE_CHANNELS } from './channels';
import { PasswordField } from './PasswordField';
import { PhoneField } from './PhoneField';
import { type FieldErrors, isEmail, type SignUpForm } from './signUpForm';
import { TermsRow } from './TermsRow';

interface Props {
  form: SignUpForm;
  /**
   * A field without an entry shows no note. The channel picker is given no error.
   */
  errors: FieldErrors;
  /**
   * Gets only what changed, such as { phone: '6' }, so the parent must merge it; replacing the
   * form would lose the other fields.
   */
  onChange: (change: Partial<SignUpForm>) => void;
}

export function SignUpFields({ form, errors, onChange }: Props) {
  const { t } = useTranslation();
  // The channels follow the e-mail as it is typed: PHONE_CHANNELS until isEmail accepts it, then
  // ALL_CHANNELS. A change of the e-mail is reported without a channel, so keeping form.channel
  // within the list is up to the owner of the form.
  return (
    <>
      <AuthTextField
        icon="user"
        placeholder={t('fullName')}
        value={form.name}
        onChangeText={(name) => onChange({ name })}
        autoCapitalize="words"
        autoComplete="name"
        error={errors.name}
      />
      <View style={styles.field}>
        <PhoneField value={form.phone} onChangeText={(phone) => onChange({ phone })} error={errors.phone} />
        <Text type="meta" color={authColors.slate500}>
          {t('signUpPhoneHint')}
        </Text>
      </View>
      <PasswordField
        fresh
        placeholder={t('passwordMinPlaceholder')}
        value={form.password}
        onChangeText={(password) => onChange({ password })}
        error={errors.password}
      />
      <PasswordField
        fresh
        placeholder={t('confirmPassword')}
        value={form.confirmation}
        onChangeText={(confirmation) => onChange({ confirmation })}
        error={errors.confirmation}
      />
      <View style={styles.field}>
        <AuthTextField
          icon="mail"
          placeholder={t('emailOptional')}
          value={form.email}
          onChangeText={(email) => onChange({ email })}
          inputMode="email"
          autoCapitalize="none"
          autoComplete="email"
          error={errors.email}
        />
        <Text type="meta" color={authColors.slate500}>
          <Text style={styles.bold}>{t('recommended')}</Text> · {t('emailRecommendedHint')}
        </Text>
      </View>
      <ChannelPicker
        label={t('sendVerificationBy')}
        options={isEmail(form.email) ? ALL_CHANNELS : PHONE_CHANNELS}
        value={form.channel}
        onChange={(channel) => onChange({ channel })}
      />
      <TermsRow
        accepted={form.accepted}
        onChange={(accepted) => onChange({ accepted })}
        error={errors.accepted}
      />
    </>
  );
}

const styles = StyleSheet.create({
  field: { gap: space.x2 },
  bold: { fontFamily: type.cardTitle.fontFamily },
});
