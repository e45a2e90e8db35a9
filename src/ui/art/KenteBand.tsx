/*
 * Draws the kente pattern as a low band across its parent.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { HeritagePattern } from './HeritagePattern';

/**
 * Another height stretches the tile instead of adding rows.
 */
export function KenteBand({ height = 6, style }: { height?: number; style?: StyleProp<ViewStyle> }) {
  return <HeritagePattern variant="kente" height={height} style={style} />;
}
