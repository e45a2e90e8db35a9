import { useState } from 'react';
import { AccountApi } from '@/core/api/account';
import { useSession } from '@/core/session';
import type { SessionUser } from '@/core/sessionTypes';
import { useFields } from '@/forms/useFields';
import { useTranslation } from '@/i18n/useTranslation';
import { accountProfileStepUpPurpose } from '@/ui/stepUp/stepUpPurposes';

const EMAIL = /^\S+@\S+\.\S+$/;
const SHORTEST_NAME = 3;

interface Saved {
  readonly contact: Pick<SessionUser, 'full_name' | 'email'>;
  /** As the session knew the person afterwards. */
  readonly user?: SessionUser;
}

/** Name and e-mail address of the account. Another address has to be proved. */
export function useContactDetails() {
  const { t } = useTranslation();
  const user = useSession((state) => state.bootstrap?.user);
  // The server may write what was sent a little differently, or not give it back for want of a connection.
  const [saved, setSaved] = useState<Saved | null>(null);
  const held = saved && saved.user === user ? saved.contact : user;
  const heldName = held?.full_name ?? '';

  const form = useFields({ full_name: user?.full_name ?? '', email: user?.email ?? '' }, (typed) => {
    const [name, email] = [typed.full_name.trim(), typed.email.trim()];
    return {
      full_name: name !== heldName && name.length < SHORTEST_NAME ? t('fullNameRequired') : undefined,
      email: email && !EMAIL.test(email) ? t('emailInvalid') : undefined,
    };
  });
  const contact = { full_name: form.values.full_name.trim(), email: form.values.email.trim() || null };
  const isChanged = contact.full_name !== heldName || contact.email !== (held?.email ?? null);

  const save = async () => {
    if (!isChanged) return;
    try {
      await AccountApi.updateProfile(contact);
    } catch (error) {
      form.refuse(error);
      throw error;
    }
    await useSession.getState().hydrate();
    setSaved({ contact, user: useSession.getState().bootstrap?.user });
  };

  return { form, isChanged, save, stepUp: accountProfileStepUpPurpose(held?.email, contact.email) };
}

export type ContactForm = ReturnType<typeof useContactDetails>;
