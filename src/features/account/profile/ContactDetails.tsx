import { useState } from 'react';
import { View } from 'react-native';
import { AccountApi } from '@/core/api/account';
import { useSession } from '@/core/session';
import type { SessionUser } from '@/core/sessionTypes';
import { useTranslation } from '@/i18n/useTranslation';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ErrorNotice } from '@/ui/kit/ErrorNotice';
import { Notice } from '@/ui/kit/Notice';
import { TextField } from '@/ui/kit/TextField';
import { accountProfileStepUpPurpose } from '@/ui/stepUp/stepUpPurposes';
import { space } from '@/ui/theme';

const EMAIL = /^\S+@\S+\.\S+$/;
const SHORTEST_NAME = 3;

interface Saved {
  readonly contact: Pick<SessionUser, 'full_name' | 'email'>;
  /** As the session knew the person afterwards. */
  readonly user?: SessionUser;
}

/** Name and e-mail address of the account. Another address has to be proved. */
export function ContactDetails() {
  const { t } = useTranslation();
  const user = useSession((state) => state.bootstrap?.user);
  const [name, setName] = useState(user?.full_name ?? '');
  const [email, setEmail] = useState(user?.email ?? '');
  // The server may write what was sent a little differently, or not give it back for want of a connection.
  const [saved, setSaved] = useState<Saved | null>(null);
  const isSaved = saved !== null && saved.user === user;
  const held = isSaved ? saved.contact : user;
  const saving = useAction();

  const full_name = name.trim();
  const newEmail = email.trim() || null;
  const emailValid = !newEmail || EMAIL.test(newEmail);
  const changed = full_name !== (held?.full_name ?? '') || newEmail !== (held?.email ?? null);

  const save = () =>
    saving.run(
      async () => {
        const contact = { full_name, email: newEmail };
        await AccountApi.updateProfile(contact);
        await useSession.getState().hydrate();
        setSaved({ contact, user: useSession.getState().bootstrap?.user });
      },
      { stepUp: accountProfileStepUpPurpose(held?.email, newEmail) },
    );

  return (
    <Card>
      <View role="group" aria-label={t('contactDetails')} style={{ gap: space.x4 }}>
        <TextField label={t('fullName')} value={name} onChangeText={setName} autoComplete="name" />
        <TextField
          label={t('email')}
          value={email}
          onChangeText={setEmail}
          keyboardType="email-address"
          autoCapitalize="none"
          autoComplete="email"
          error={emailValid ? undefined : t('emailInvalid')}
        />
        <TextField
          label={t('personalMobile')}
          value={user?.phone_e164 ?? ''}
          editable={false}
          hint={t('phoneChangeNote')}
        />
      </View>
      {changed && (
        <Button
          label={t('saveChanges')}
          loading={saving.running}
          disabled={full_name.length < SHORTEST_NAME || !emailValid}
          onPress={save}
        />
      )}
      <ErrorNotice error={saving.error} fallback={t('profileSaveFailed')} />
      <Notice tone="ok" text={isSaved && !changed ? t('profileSaved') : null} />
    </Card>
  );
}
