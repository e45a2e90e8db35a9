import { useContext, useState } from 'react';
import { PixelRatio, type TextProps } from 'react-native';
import { onBrokenWord } from '@/platform/brokenWords';
import { FontScale } from './fontScale';

const STEP = 0.1;

/**
 * For whoever has large letters: a text grows with them only as far as its longest word has room on a line.
 * `most` is how far it may grow at all.
 */
export function useWholeWords(children: TextProps['children'], most?: number | null): TextProps {
  const scale = PixelRatio.getFontScale() * useContext(FontScale);
  const [fitting, setFitting] = useState<{ text: string; scale: number } | null>(null);
  if (scale <= 1) return { maxFontSizeMultiplier: most };

  // A mark may stand among the words.
  const text = [children]
    .flat()
    .filter((part) => typeof part === 'string')
    .join('');
  if (!text) return { maxFontSizeMultiplier: most };
  const now = fitting?.text === text ? fitting.scale : Math.min(scale, most || scale);
  if (now <= 1) return { maxFontSizeMultiplier: 1 };
  return {
    maxFontSizeMultiplier: now,
    ...onBrokenWord(() => setFitting({ text, scale: Math.max(1, now - STEP) })),
  };
}
