/*
 * Holds the buttons in the app's content column, under a hairline that parts them from the screen
 * above. The bottom padding is worked out at each render from the safe area and the keyboard.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors, contentColumn, space } from '../theme';
import { useKeyboardVisible } from '../useKeyboardVisible';

/** The bar of a screen's main buttons; it sits right on the keyboard while that is open. */
export function CtaBar({ children }: { children: ReactNode }) {
  // The inset keeps the buttons clear of the system's bottom edge. An open keyboard covers that
  // edge, so an inset of 34 is then dropped and just `space.x3` remains.
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardVisible();
  return (
    <View style={[styles.bar, { paddingBottom: space.x3 + (keyboard ? 0 : bottom) }]}>
      <View style={styles.buttons}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    paddingTop: space.x3,
    backgroundColor: colors.neutral50,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.neutral200,
  },
  buttons: { ...contentColumn, paddingHorizontal: space.x5, gap: space.x2 },
});
