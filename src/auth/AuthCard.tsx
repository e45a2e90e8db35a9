/*
 * Wraps its children in a white sheet that grows to fill the height left.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { authColors, space } from '@/ui/theme';

/** The white sheet that lies over the end of the hero. */
export function AuthCard({ children }: { children: ReactNode }) {
  return <View style={styles.sheet}>{children}</View>;
}

/**
 * Both radius and overlap: the sheet rises by 28, so the hero shows behind its rounded corners.
 */
const CORNER = 28;

const styles = StyleSheet.create({
  sheet: {
    flexGrow: 1,
    gap: space.x4,
    marginTop: -CORNER,
    paddingTop: space.x6,
    paddingHorizontal: space.x5,
    paddingBottom: space.x6,
    borderTopLeftRadius: CORNER,
    borderTopRightRadius: CORNER,
    backgroundColor: authColors.white,
  },
});
