import type { ComponentProps } from 'react';
import { AuthTextField } from './AuthTextField';

type Props = Omit<ComponentProps<typeof AuthTextField>, 'icon'>;

/** For a one-time code: digits only, so that a pasted "123 456" fits. */
export function CodeField({ onChangeText, ...field }: Props) {
  return (
    <AuthTextField
      icon="shield-check"
      inputMode="numeric"
      autoComplete="one-time-code"
      onChangeText={(text) => onChangeText?.(text.replace(/\D/g, '').slice(0, CODE_LENGTH))}
      {...field}
    />
  );
}

export const CODE_LENGTH = 6;
