import { createContext, useContext } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, useWindowDimensions } from 'react-native';

/**
 * A browser has no font scale, so the gallery sets one here. On the phone it stays 1: there the system scales
 * every text by itself.
 */
export const FontScale = createContext(1);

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
