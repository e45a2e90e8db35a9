/*
 * An AuthTextField for one-time codes; what oneTimeCode returns is spread last, so it wins over
 * the caller's props.
 */
import type { ComponentProps } from 'react';
import { oneTimeCode } from '@/ui/kit/oneTimeCode';
import { AuthTextField } from './AuthTextField';

type Props = Omit<ComponentProps<typeof AuthTextField>, 'icon' | 'onChangeText'> & {
  onChangeText: (code: string) => void;
};

export function CodeField({ onChangeText, ...field }: Props) {
  return <AuthTextField icon="shield-check" {...field} {...oneTimeCode(onChangeText)} />;
}
