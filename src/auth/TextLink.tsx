/*
 * Draws a text that works as a link: the whole padded area takes the press and dims while it is
 * held. The caller's style stands last in the list, so it wins over both the base look and the
 * dimmed one.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Text } from '@/ui/Text';
import { authColors, space } from '@/ui/theme';

interface Props {
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export function TextLink({ label, onPress, style }: Props) {
  return (
    <Pressable
      role="link"
      aria-label={label}
      onPress={onPress}
      style={({ pressed }) => [styles.link, pressed && styles.pressed, style]}
    >
      <Text type="label" color={authColors.blue500} style={styles.text}>
        {label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  link: { minHeight: 44, justifyContent: 'center', alignSelf: 'center', paddingHorizontal: space.x2 },
  pressed: { opacity: 0.6 },
  text: { textAlign: 'center' },
});
