/*
 * Draws the name and email fields, with a save button that is there only while something has
 * changed. The values, their checks and the saving come from the contact object handed in, which
 * CustomerProfileForm takes as well; what is held here is the state of this button's own press.
 * The phone number comes from the session and cannot be edited, so a link opens a prefilled
 * support request instead.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import { useSession } from '@/core/session';
import { useTranslation } from '@/i18n/useTranslation';
import { useAction } from '@/ui/data/useAction';
import { Card } from '@/ui/kit/Card';
import { CardLink } from '@/ui/kit/CardLink';
import { Notice } from '@/ui/kit/Notice';
import { SubmitButton } from '@/ui/kit/SubmitButton';
import { TextField } from '@/ui/kit/TextField';
import { space } from '@/ui/theme';
import { ContactRefusal } from './ContactRefusal';
import type { ContactForm } from './useContactDetails';

/** Can be saved by itself: the form below may not load, or be refused. */
export function ContactDetails({ contact }: { contact: ContactForm }) {
  const { t } = useTranslation();
  const phone = useSession((state) => state.bootstrap?.user.phone_e164) ?? '';
  const askForAnotherNumber = () =>
    router.push({
      pathname: '/support/new',
      params: { subject: t('phoneChangeSubject'), body: t('phoneChangeBody', { phone }) },
    });
  // The error is shown only while isChanged holds, so typing the old values back also takes the
  // refusal away.
  const { running, error, run } = useAction();
  const [saved, setSaved] = useState(false);
  const { form, isChanged, stepUp } = contact;
  // Said once: what is typed next may be saved by the other button, which says so itself.
  if (saved && isChanged) setSaved(false);

  const save = async () => {
    // Throws when the server refuses, so the line after it is skipped and run receives the error.
    await contact.save();
    // The notice lasts only if isChanged is false by the next render. It is, because contact.save
    // has put the new details into the session, from where useContactDetails takes them as known.
    setSaved(true);
  };

  return (
    <Card>
      <View role="group" aria-label={t('contactDetails')} style={{ gap: space.x4 }}>
        <TextField label={t('fullName')} autoComplete="name" {...form.field('full_name')} />
        <TextField
          label={t('email')}
          keyboardType="email-address"
          autoCapitalize="none"
          autoComplete="email"
          {...form.field('email')}
        />
        <TextField label={t('personalMobile')} value={phone} editable={false} hint={t('phoneChangeNote')} />
        <CardLink onPress={askForAnotherNumber}>{t('contactSupport')}</CardLink>
        <ContactRefusal error={isChanged && error} />
        <Notice tone="ok" text={saved ? t('contactSaved') : null} />
        {isChanged && (
          <SubmitButton
            variant="secondary"
            label={t('contactSave')}
            loading={running}
            onPress={() => form.isValid() && void run(save, { stepUp })}
          />
        )}
      </View>
    </Card>
  );
}
