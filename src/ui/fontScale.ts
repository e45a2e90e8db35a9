import { createContext, useContext } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, useWindowDimensions } from 'react-native';
import { letterScale } from '@/platform/letterScale';

/** What the app has to scale by itself: in a browser all letters, on the phone none. The gallery sets its own. */
export const FontScale = createContext(letterScale);

/** How much larger than designed the person has their texts, for layouts that must make room. */
export const useFontScale = (): number => useWindowDimensions().fontScale * useContext(FontScale);

export function useScaledText(style: StyleProp<TextStyle>, cap?: number | null): StyleProp<TextStyle> {
  const wanted = useContext(FontScale);
  if (wanted === 1) return style;
  const scale = cap ? Math.min(wanted, cap) : wanted;
  const { fontSize, lineHeight, ...rest } = StyleSheet.flatten(style) ?? {};
  return {
    ...rest,
    ...(fontSize ? { fontSize: fontSize * scale } : {}),
    ...(lineHeight ? { lineHeight: lineHeight * scale } : {}),
  };
}
