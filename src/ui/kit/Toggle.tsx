import { StyleSheet } from 'react-native';
import { Press } from './Press';
import { SwitchMark } from './SwitchMark';

interface Props {
  /** For screen readers; the visible words stand beside the switch. */
  label: string;
  on: boolean;
  onChange: (on: boolean) => void;
  disabled?: boolean;
}

/** A switch by itself; in a `SwitchRow` the whole row takes the press. */
export function Toggle({ label, on, onChange, disabled = false }: Props) {
  return (
    <Press
      role="switch"
      label={label}
      aria-checked={on}
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={10}
      onPress={() => onChange(!on)}
      style={disabled && styles.disabled}
    >
      <SwitchMark on={on} />
    </Press>
  );
}

const styles = StyleSheet.create({ disabled: { opacity: 0.48 } });
