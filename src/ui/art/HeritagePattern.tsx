/*
 * Fills a band or the whole parent with one small tile, repeated by an SVG pattern. `variant`
 * picks the tile and its size, and the rectangle that covers the drawing refers to the pattern by
 * a name of its own, so several can stand on one page. It takes no touches and is hidden from
 * screen readers.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Circle, Defs, Line, Pattern, Polygon, Polyline, Rect } from 'react-native-svg';
import { heritage } from '../theme';
import { useDrawingName } from './useDrawingName';

interface Props {
  variant?: 'kente' | 'ndop';
  /** A band of this height across the parent; without it the pattern covers the parent. */
  height?: number;
  opacity?: number;
  /** The lines of "ndop". */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export function HeritagePattern({
  variant = 'kente',
  height,
  opacity = 1,
  color = heritage.ndopLine,
  style,
}: Props) {
  const name = useDrawingName();
  // A band's tile is as tall as the band, so one row fills it exactly; when the pattern covers the
  // parent, rows of 12 repeat downwards.
  const tileHeight = height ?? 12;
  // These must match what the tiles draw: the stripes of `KenteTile` add up to 16 + 4 + 24 + 4 =
  // 48, and `NdopTile` is drawn on a square of 32.
  const size = variant === 'ndop' ? { width: 32, height: 32 } : { width: 48, height: tileHeight };

  return (
    <View
      aria-hidden
      pointerEvents="none"
      style={[height ? { height } : StyleSheet.absoluteFill, { opacity }, style]}
    >
      <Svg width="100%" height="100%">
        <Defs>
          <Pattern id={name} patternUnits="userSpaceOnUse" x={0} y={0} {...size}>
            {variant === 'ndop' ? <NdopTile color={color} /> : <KenteTile height={tileHeight} />}
          </Pattern>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${name})`} />
      </Svg>
    </View>
  );
}

function KenteTile({ height }: { height: number }) {
  // Taken by position, so the order of `heritage.kente` decides which stripe gets which colour.
  const [gold, terracotta, navy, pale] = heritage.kente;
  // SVG counts y downwards, so the low points of the zigzag have the larger number: 9 against 3 in
  // a tile of 12.
  const low = height * 0.75;
  const high = height * 0.25;
  return (
    <>
      <Rect x={0} width={16} height={height} fill={gold} />
      <Rect x={4} width={2} height={height} fill={navy} />
      <Rect x={10} width={2} height={height} fill={navy} />
      <Rect x={16} width={4} height={height} fill={pale} />
      <Rect x={20} width={24} height={height} fill={terracotta} />
      <Polyline
        points={`24,${low} 28,${high} 32,${low} 36,${high} 40,${low}`}
        stroke={pale}
        strokeWidth={1.4}
        fill="none"
      />
      <Rect x={44} width={4} height={height} fill={navy} />
      <Rect x={44} y={height / 2 - 0.75} width={4} height={1.5} fill={gold} />
    </>
  );
}

/**
 * Each corner holds a quarter of a dot, which the neighbouring tiles complete. The outer diamond
 * stops 1 short of the edges, so its stroke isn't cut there.
 */
function NdopTile({ color }: { color: string }) {
  return (
    <>
      <Polygon points="16,1 31,16 16,31 1,16" stroke={color} strokeWidth={1.2} fill="none" />
      <Polygon points="16,8 24,16 16,24 8,16" stroke={color} strokeWidth={1} fill="none" />
      <Line x1={12} y1={12} x2={20} y2={20} stroke={color} strokeWidth={0.8} />
      <Line x1={20} y1={12} x2={12} y2={20} stroke={color} strokeWidth={0.8} />
      <Circle cx={0} cy={0} r={1.6} fill={color} />
      <Circle cx={32} cy={0} r={1.6} fill={color} />
      <Circle cx={0} cy={32} r={1.6} fill={color} />
      <Circle cx={32} cy={32} r={1.6} fill={color} />
    </>
  );
}
