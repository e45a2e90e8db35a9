/*
 * Paints a diagonal gradient behind its children. The drawing fills the surface without taking
 * room or touches, so the children and `style` alone decide the size.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { useDrawingName } from './useDrawingName';

interface Props {
  /** From the top left to the bottom right corner. */
  colors: readonly string[];
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * Needs two colours or more, since the stops are spread by dividing by the count less one: three
 * colours stand at 0, 0.5 and 1.
 */
export function GradientSurface({ colors, children, style }: Props) {
  const name = useDrawingName();
  return (
    <View style={style}>
      <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
        <Svg width="100%" height="100%">
          <Defs>
            <LinearGradient id={name} x1="0" y1="0" x2="1" y2="1">
              {colors.map((color, index) => (
                <Stop key={index} offset={index / (colors.length - 1)} stopColor={color} />
              ))}
            </LinearGradient>
          </Defs>
          <Rect width="100%" height="100%" fill={`url(#${name})`} />
        </Svg>
      </View>
      {children}
    </View>
  );
}
