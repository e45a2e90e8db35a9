import { Switch } from 'react-native';
import { colors } from '../theme';

interface Props {
  /** For screen readers; the visible words stand beside the switch. */
  label: string;
  on: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
}

export function Toggle({ label, on, onChange, disabled }: Props) {
  return (
    <Switch
      aria-label={label}
      value={on}
      disabled={disabled}
      trackColor={{ true: colors.blue600, false: colors.neutral400 }}
      thumbColor={colors.white}
      onValueChange={onChange}
    />
  );
}
