/*
 * Writes the name as one text with a second one inside it. The inner text sets only a colour and
 * takes its font and size from the outer, so both parts shrink together when the line is too
 * narrow.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '../Text';
import { LOCKUP_SCALE, WORDMARK } from './brandWords';

/** The product's name in its two colours, on one line. */
export function Wordmark({ inverse = false, style }: { inverse?: boolean; style?: StyleProp<TextStyle> }) {
  return (
    <Text
      type="cardTitle"
      color={inverse ? WORDMARK.inkInverse : WORDMARK.ink}
      numberOfLines={1}
      adjustsFontSizeToFit
      maxFontSizeMultiplier={LOCKUP_SCALE}
      style={style}
    >
      Vel<Text color={inverse ? WORDMARK.accentInverse : WORDMARK.accent}>mora</Text>
    </Text>
  );
}
