import { router } from 'expo-router';
import { View } from 'react-native';
import { useSession } from '@/core/session';
import { useTranslation } from '@/i18n/useTranslation';
import { Card } from '@/ui/kit/Card';
import { CardLink } from '@/ui/kit/CardLink';
import { TextField } from '@/ui/kit/TextField';
import { space } from '@/ui/theme';
import type { ContactForm } from './useContactDetails';

export function ContactDetails({ form }: Pick<ContactForm, 'form'>) {
  const { t } = useTranslation();
  const phone = useSession((state) => state.bootstrap?.user.phone_e164) ?? '';
  const askForAnotherNumber = () =>
    router.push({
      pathname: '/support/new',
      params: { subject: t('phoneChangeSubject'), body: t('phoneChangeBody', { phone }) },
    });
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
      </View>
    </Card>
  );
}
