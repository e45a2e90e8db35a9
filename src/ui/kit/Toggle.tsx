import { Switch } from 'react-native';
import { colors } from '../theme';

interface Props {
  /** For screen readers; the visible words stand beside the switch. */
  label: string;
  on: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
}

/** A browser would draw the thumb of a switch that is on in a green of its own. */
const browserOnly = { activeThumbColor: colors.white };

export function Toggle({ label, on, onChange, disabled }: Props) {
  return (
    <Switch
      aria-label={label}
      value={on}
      disabled={disabled}
      trackColor={{ true: colors.blue600, false: colors.neutral400 }}
      thumbColor={colors.white}
      {...(!disabled && browserOnly)}
      onValueChange={onChange}
    />
  );
}
