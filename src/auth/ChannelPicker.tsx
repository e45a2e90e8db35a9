/*
 * Shows a labelled radio group of channels, with the chosen one outlined and tinted. Both the list
 * and the choice belong to the parent: a press only reports the key of its option. The label is
 * shown above the options and also names the group for a screen reader.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { chosenState } from '@/ui/kit/chosenState';
import { ripple } from '@/ui/kit/ripple';
import { Text } from '@/ui/Text';
import { authColors, authRadius, colors, space } from '@/ui/theme';
import type { Channel } from './channels';

interface Props {
  label: string;
  /**
   * May change between renders: SignUpFields passes a different list once the e-mail is valid.
   */
  options: readonly { readonly key: Channel; readonly label: string }[];
  /**
   * Expected to be among the options; otherwise none of them is marked.
   */
  value: Channel;
  onChange: (channel: Channel) => void;
}

/** By which way a one-time code is sent. */
export function ChannelPicker({ label, options, value, onChange }: Props) {
  return (
    <View role="radiogroup" aria-label={label} style={styles.picker}>
      <Text type="label" color={authColors.textSecondary}>
        {label}
      </Text>
      <View style={styles.row}>
        {options.map((option) => {
          const selected = option.key === value;
          return (
            <Pressable
              key={option.key}
              role="radio"
              aria-label={option.label}
              {...chosenState(selected)}
              onPress={() => onChange(option.key)}
              android_ripple={ripple()}
              style={[styles.option, selected && styles.selected]}
            >
              <Text type="label" color={selected ? authColors.blue500 : authColors.textSecondary}>
                {option.label}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

/**
 * The border is 1.5 wide whether chosen or not, so a choice changes colours without moving the
 * row.
 */
const styles = StyleSheet.create({
  picker: { gap: space.x2 },
  row: { flexDirection: 'row', gap: space.x2 },
  option: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: colors.neutral300,
    borderRadius: authRadius.md,
    overflow: 'hidden',
  },
  selected: { borderColor: authColors.blue500, backgroundColor: authColors.ice50 },
});
