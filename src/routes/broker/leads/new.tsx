/*
 * Takes down a new lead and creates it with BROKER as its source. The values live in one form
 * object, and the phone goes through the same normalising step for the check on the button and for
 * the request, so the number tested is the number sent. Once created, the new lead's page replaces
 * this route, so going back does not land on the filled form.
 */
import { router } from 'expo-router';
import { normalizeCameroonPhone } from '@/auth/phone';
import { trimmed } from '@/core/api/calls';
import { LeadDirectoryApi } from '@/core/api/leads';
import { FormScreen } from '@/forms/FormScreen';
import { useFields } from '@/forms/useFields';
import { useTranslation } from '@/i18n/useTranslation';
import { TextField } from '@/ui/kit/TextField';

/**
 * A plus, a first digit other than 0, then 6 to 14 more: 7 to 15 digits in all. A bare '+237' has
 * three and does not match.
 */
const E164 = /^\+[1-9]\d{6,14}$/;
/**
 * Applied after trimming: an interest of 40 characters is sent as its first 32.
 */
const LONGEST_INTEREST = 32;

export default function NewBrokerLead() {
  const { t } = useTranslation();
  const form = useFields({ full_name: '', phone_e164: '+237', city: '', product_interest: '', notes: '' });
  // Only these two hold back the submit button; a name needs two characters after trimming, so ' A
  // ' is not enough.
  const { full_name, phone_e164 } = form.values;
  return (
    <FormScreen
      title={t('leadNewTitle')}
      subtitle={t('leadNewSubtitle')}
      form={form}
      onSubmit={(lead) =>
        LeadDirectoryApi.create({
          full_name: lead.full_name.trim(),
          phone_e164: normalizeCameroonPhone(lead.phone_e164),
          city: trimmed(lead.city),
          product_interest: trimmed(lead.product_interest)?.slice(0, LONGEST_INTEREST),
          notes: trimmed(lead.notes),
          source: 'BROKER',
        })
      }
      after={({ id }) => router.replace({ pathname: '/broker/leads/[id]', params: { id } })}
      submitLabel={t('leadSave')}
      disabled={full_name.trim().length < 2 || !E164.test(normalizeCameroonPhone(phone_e164))}
    >
      <TextField label={t('fullName')} autoCapitalize="words" {...form.field('full_name')} />
      <TextField label={t('agClientPhone')} keyboardType="phone-pad" {...form.field('phone_e164')} />
      <TextField label={t('city')} autoCapitalize="words" {...form.field('city')} />
      <TextField label={t('bkProductInterest')} {...form.field('product_interest')} />
      <TextField multiline label={t('bkNotes')} {...form.field('notes')} />
    </FormScreen>
  );
}
