import type { ComponentProps } from 'react';
import { AuthTextField } from './AuthTextField';

type Props = Omit<ComponentProps<typeof AuthTextField>, 'icon'> & {
  /** One that is chosen now: the phone offers to make and keep it. */
  fresh?: boolean;
};

export function PasswordField({ fresh = false, ...props }: Props) {
  return (
    <AuthTextField
      icon="key-round"
      secureToggle
      autoCapitalize="none"
      // While it is shown, the keyboard would learn it.
      autoCorrect={false}
      autoComplete={fresh ? 'new-password' : 'current-password'}
      {...props}
    />
  );
}
