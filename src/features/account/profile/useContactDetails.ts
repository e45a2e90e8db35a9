import { useState } from 'react';
import { AccountApi } from '@/core/api/account';
import { AuthApi } from '@/core/api/auth';
import { useSession } from '@/core/session';
import { useFields } from '@/forms/useFields';
import { useTranslation } from '@/i18n/useTranslation';
import { accountProfileStepUpPurpose } from '@/ui/stepUp/stepUpPurposes';

const EMAIL = /^\S+@\S+\.\S+$/;
const SHORTEST_NAME = 3;

const contactOf = (person?: { full_name?: string; email?: string | null }) => ({
  full_name: person?.full_name?.trim() ?? '',
  email: person?.email?.trim() ?? '',
});
type Contact = ReturnType<typeof contactOf>;

/** What the person has typed; what they have left alone, as the account has it by now. */
const merge = (typed: Contact, known: Contact, newest: Contact): Contact => ({
  full_name: typed.full_name === known.full_name ? newest.full_name : typed.full_name,
  email: typed.email === known.email ? newest.email : typed.email,
});

/** Name and e-mail address of the account. Another address has to be proved. */
export function useContactDetails() {
  const { t } = useTranslation();
  const user = useSession((state) => state.bootstrap?.user);
  /** The account as last read, or as saved here. */
  const [{ known, readFrom }, setKnown] = useState({ known: contactOf(user), readFrom: user });

  const form = useFields(known, (typed) => {
    const { full_name, email } = contactOf(typed);
    const isTooShort = full_name !== known.full_name && full_name.length < SHORTEST_NAME;
    return {
      full_name: isTooShort ? t('fullNameRequired') : undefined,
      email: email && !EMAIL.test(email) ? t('emailInvalid') : undefined,
    };
  });
  const contact = contactOf(form.values);
  const isChanged = contact.full_name !== known.full_name || contact.email !== known.email;

  // At first it may be the one that the phone has kept, from before a change on another phone.
  if (user !== readFrom) {
    const newest = contactOf(user);
    // What the person is typing stays as it stands.
    if (contact.full_name === known.full_name) form.set('full_name', newest.full_name);
    if (contact.email === known.email) form.set('email', newest.email);
    setKnown({ known: newest, readFrom: user });
  }

  const save = async () => {
    if (!isChanged) return;
    const latest = await AuthApi.session();
    const { full_name, email } = merge(contact, known, contactOf({ ...known, ...latest.user }));
    try {
      await AccountApi.updateProfile({ full_name, email: email || null });
    } catch (error) {
      form.refuse(error);
      throw error;
    }
    const { changeUser, hydrate } = useSession.getState();
    await changeUser({ full_name, email: email || null });
    // Whether the address is proved is for the server to say, and nobody waits for that.
    void hydrate();
  };

  return { form, isChanged, save, stepUp: accountProfileStepUpPurpose(known.email, contact.email) };
}

export type ContactForm = ReturnType<typeof useContactDetails>;
