/*
 * An AuthTextField set up for phone numbers; the caller's props are spread last and can replace
 * the presets, such as the placeholder.
 */
import type { ComponentProps } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { AuthTextField } from './AuthTextField';

export function PhoneField(props: Omit<ComponentProps<typeof AuthTextField>, 'icon'>) {
  const { t } = useTranslation();
  return (
    <AuthTextField
      icon="phone"
      placeholder={t('mobileNumber')}
      inputMode="tel"
      autoComplete="tel"
      {...props}
    />
  );
}
