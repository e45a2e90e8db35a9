import { type Href, router } from 'expo-router';
import type { ReactNode } from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { ripple } from './ripple';

interface Props extends Omit<PressableProps, 'style' | 'children' | 'onPress'> {
  children?: ReactNode;
  /** What screen readers say in place of the texts inside. */
  label?: string;
  onPress?: () => unknown;
  /** Where the press leads, in place of `onPress`. */
  to?: Href;
  /** On a blue or navy ground. */
  dark?: boolean;
  style?: StyleProp<ViewStyle>;
  pressedStyle?: StyleProp<ViewStyle>;
}

/**
 * Whatever can be pressed and is no button of the kit: role, name, ripple and the look while it is pressed.
 * Without anything to do it only shows its content, which is then read text by text.
 */
export function Press({ label, onPress, to, dark, style, pressedStyle, children, ...props }: Props) {
  if (!onPress && !to) return <View style={style}>{children}</View>;
  return (
    <Pressable
      role="button"
      aria-label={label}
      android_ripple={ripple(dark)}
      {...props}
      onPress={() => void (to ? router.push(to) : onPress?.())}
      style={({ pressed }) => [style, pressed && [styles.pressed, pressedStyle]]}
    >
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.85 } });
