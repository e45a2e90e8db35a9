/*
 * Lays the ndop pattern over a plain ground and the children over both. The pattern takes no room,
 * so the children and `style` set the size.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { heritage } from '../theme';
import { HeritagePattern } from './HeritagePattern';

interface Props {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** The opacity of the pattern. */
  intensity?: number;
}

export function NdopSurface({ children, style, intensity = 0.08 }: Props) {
  return (
    <View style={[styles.surface, style]}>
      <HeritagePattern variant="ndop" opacity={intensity} />
      {children}
    </View>
  );
}

/**
 * Clips the pattern where `style` rounds the corners.
 */
const styles = StyleSheet.create({ surface: { backgroundColor: heritage.ndopInk, overflow: 'hidden' } });
