import { useRef, useState } from 'react';
import { AccountApi, type CustomerProfile } from '@/core/api/account';
import { Preferences } from '@/core/preferences';
import { profileToValues } from '@/forms/formPayload';
import type { FormValues } from '@/forms/formValues';
import { claimCoordinates } from '@/forms/location/coordinates';
import type { LocationFix } from '@/forms/location/deviceLocation';
import type { Facts } from '@/forms/masterFields';
import { SchemaForm } from '@/forms/SchemaForm';
import { useTranslation } from '@/i18n/useTranslation';
import { allowedAction } from '@/runtime/capabilityRules';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { ErrorNotice } from '@/ui/kit/ErrorNotice';
import { Notice } from '@/ui/kit/Notice';
import { SubmitButton } from '@/ui/kit/SubmitButton';
import { profileChange } from './profileChange';
import type { ContactForm } from './useContactDetails';

const filled = (values: FormValues): FormValues =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value));

const BENEFICIARIES = ['beneficiaries'];

/**
 * What else the insurers ask about a customer; its button saves the contact details too. It can be filled in before
 * the saved answers have arrived, but for the beneficiaries: whoever does not see them would replace them.
 */
export function CustomerProfileForm({ contact }: { contact: ContactForm }) {
  const { t } = useTranslation();
  // Nothing is written down yet about somebody new.
  const profile = useLoad<CustomerProfile>(async () => (await AccountApi.customerProfile()) ?? {});
  // Answers that an older version of the app kept on the phone.
  const kept = useLoad(async () => profileToValues({ ...(await Preferences.profileExtras()) }));
  const fix = useRef<LocationFix | null>(null);
  const [saved, setSaved] = useState(false);

  if (!allowedAction(profile.data, 'update_profile', true)) return <SaveContact contact={contact} />;

  const save = async (form: Facts, { values }: { values: FormValues }) => {
    setSaved(false);
    await contact.save();
    const change = profileChange(form, profile.data, values);
    await AccountApi.updateCustomerProfile({ ...change, ...claimCoordinates(fix.current) });
    if (profile.data) {
      profile.setData({ ...profile.data, ...change });
      // They may name beneficiaries, who are not saved yet before the profile has loaded.
      await Preferences.forgetProfileExtras();
    }
    setSaved(true);
  };

  return (
    <SchemaForm
      form="customer_profile"
      flat
      hide={profile.data ? undefined : BENEFICIARIES}
      initialValues={{ ...kept.data, ...filled(profileToValues(profile.data)) }}
      submitLabel={t('profileSaveForm')}
      together={{ isValid: contact.form.isValid, stepUp: contact.stepUp }}
      onSubmit={save}
      onLocation={(found) => {
        fix.current = found;
      }}
      footer={<Notice tone="ok" text={saved && !contact.isChanged ? t('profileSaved') : null} />}
    />
  );
}

/** For whoever may change nothing else. */
function SaveContact({ contact }: { contact: ContactForm }) {
  const { t } = useTranslation();
  const { running, error, run } = useAction();
  const [saved, setSaved] = useState(false);
  const save = async () => {
    await contact.save();
    setSaved(true);
  };
  return (
    <>
      <ErrorNotice error={error} fallback={t('profileSaveFailed')} />
      <Notice tone="ok" text={saved && !contact.isChanged ? t('profileSaved') : null} />
      <SubmitButton
        label={t('saveChanges')}
        loading={running}
        onPress={() => contact.form.isValid() && void run(save, { stepUp: contact.stepUp })}
      />
    </>
  );
}
