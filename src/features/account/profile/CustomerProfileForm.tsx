import { useRef, useState } from 'react';
import { AccountApi, type CustomerProfile } from '@/core/api/account';
import { isRefused } from '@/core/api/calls';
import { Preferences } from '@/core/preferences';
import { profileToValues } from '@/forms/formPayload';
import type { FormValues } from '@/forms/formValues';
import { claimCoordinates } from '@/forms/location/coordinates';
import type { LocationFix } from '@/forms/location/deviceLocation';
import type { Facts } from '@/forms/masterFields';
import { SchemaForm } from '@/forms/SchemaForm';
import { useTranslation } from '@/i18n/useTranslation';
import { allowedAction } from '@/runtime/capabilityRules';
import { InlineState } from '@/ui/data/InlineState';
import { useLoad } from '@/ui/data/useLoad';
import { Notice } from '@/ui/kit/Notice';
import { ContactRefusal } from './ContactRefusal';
import { profileChange } from './profileChange';
import type { ContactForm } from './useContactDetails';

const filled = (values: FormValues): FormValues =>
  Object.fromEntries(Object.entries(values).filter(([, value]) => value));

const BENEFICIARIES = ['beneficiaries'];

/** Of the last press: a name or address that is refused keeps nothing else from being saved, and the other way round. */
interface Result {
  readonly refusal: unknown;
  readonly saved: 'contactSaved' | 'profileSaved' | null;
}

function refusalOf(error: unknown): unknown {
  if (!isRefused(error)) throw error;
  return error;
}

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
  const [result, setResult] = useState<Result | null>(null);

  if (!allowedAction(profile.data, 'update_profile', true)) return null;

  const save = async (form: Facts, { values }: { values: FormValues }) => {
    setResult(null);
    const refusal = await contact.save().then(() => null, refusalOf);
    if (contact.isChanged) setResult({ refusal, saved: refusal ? null : 'contactSaved' });
    const change = profileChange(form, profile.data, values);
    await AccountApi.updateCustomerProfile({ ...change, ...claimCoordinates(fix.current) });
    if (profile.data) {
      profile.setData({ ...profile.data, ...change });
      // They may name beneficiaries, who are not saved yet before the profile has loaded.
      await Preferences.forgetProfileExtras();
    }
    setResult({ refusal, saved: 'profileSaved' });
  };

  const refusal = contact.isChanged && result?.refusal;
  const saved = refusal || !contact.isChanged ? result?.saved : null;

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
      header={
        // Empty fields must not pass for what was answered before.
        <InlineState record={profile} empty="">
          {() => null}
        </InlineState>
      }
      footer={
        <>
          <ContactRefusal error={refusal} />
          <Notice tone="ok" text={saved && t(saved)} />
        </>
      }
    />
  );
}
