import type { TextInputProps } from 'react-native';

export const CODE_LENGTH = 6;

/** Goes onto the field for a one-time code. It takes digits only, so that a pasted "123 456" fits. */
export const oneTimeCode = (onChange: (code: string) => void) =>
  ({
    inputMode: 'numeric',
    autoComplete: 'one-time-code',
    onChangeText: (text) => onChange(text.replace(/\D/g, '').slice(0, CODE_LENGTH)),
  }) satisfies TextInputProps;
