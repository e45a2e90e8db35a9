/*
 * Draws a registration form that can be sent only when consent is ticked and each required field
 * is long enough. The values are tidied on each render to judge this and again on submit, so the
 * caller receives data in the form that was checked. The caller decides what submitting does and
 * what follows.
 */
import { useState } from 'react';
import { normalizeCameroonPhone } from '@/auth/phone';
import { FormScreen } from '@/forms/FormScreen';
import { useFields } from '@/forms/useFields';
import { useTranslation } from '@/i18n/useTranslation';
import { ConsentCheckbox } from '@/ui/kit/ConsentCheckbox';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

/**
 * These keys also make up Person and FIELDS, so a field added here needs a minimum in SHORTEST
 * before `isComplete` compiles.
 */
const EMPTY = { full_name: '', phone_e164: '+237', city: '', consent_reference: '' };
/** The fewest characters that say something. */
const SHORTEST = { full_name: 3, phone_e164: 8, city: 2, consent_reference: 3 } as const;

type Person = typeof EMPTY;
/**
 * Object.keys is typed as plain strings; the cast restores the names that index Person and
 * SHORTEST.
 */
const FIELDS = Object.keys(EMPTY) as (keyof Person)[];

/**
 * Lengths are measured after this, so a name of three spaces counts as 0 characters, not 3.
 */
const tidied = (person: Person): Person => ({
  full_name: person.full_name.trim(),
  phone_e164: normalizeCameroonPhone(person.phone_e164),
  city: person.city.trim(),
  consent_reference: person.consent_reference.trim(),
});

interface Props<Result> {
  /** The partner names the paper or recording that holds the consent. */
  withReference?: boolean;
  onSubmit: (person: Person) => Promise<Result>;
  after: (result: Result) => unknown;
}

/** Registers a client who has agreed to it. */
export function NewClientScreen<Result>({ withReference = false, onSubmit, after }: Props<Result>) {
  const { t } = useTranslation();
  const form = useFields(EMPTY);
  // Kept outside the form's values: the tick unlocks the button but is not passed to `onSubmit`.
  const [agreed, setAgreed] = useState(false);
  const person = tidied(form.values);
  // Without `withReference` that field is not drawn, so its minimum is waived, or the button could
  // never be enabled. With it, "AB" is too short and "AB1" is enough.
  const isComplete = FIELDS.every(
    (name) => person[name].length >= SHORTEST[name] || (name === 'consent_reference' && !withReference),
  );

  return (
    <FormScreen
      title={t('agRegisterClientTitle')}
      subtitle={t('agClientMustConsent')}
      form={form}
      onSubmit={(values) => onSubmit(tidied(values))}
      after={after}
      submitLabel={t('agCreateProtectedClient')}
      disabled={!agreed || !isComplete}
    >
      <TextField label={t('fullName')} autoCapitalize="words" {...form.field('full_name')} />
      <TextField label={t('agClientPhone')} keyboardType="phone-pad" {...form.field('phone_e164')} />
      <TextField label={t('city')} autoCapitalize="words" {...form.field('city')} />
      <Text color={colors.neutral600}>
        {t(withReference ? 'bkReadPrivacyNotice' : 'agReadPrivacyNotice')}
      </Text>
      {withReference && <TextField label={t('bkConsentReference')} {...form.field('consent_reference')} />}
      <ConsentCheckbox checked={agreed} onChange={setAgreed} label={t('agClientConsent')} />
      <Text type="meta" color={colors.neutral600}>
        {t('agOriginLockRules')}
      </Text>
    </FormScreen>
  );
}
