/*
 * Stacks the icon, the wordmark and a tagline in a centred column that screen readers meet as a
 * single labelled image. `iconSize` sets the icon's corners and, within limits, the size of the
 * wordmark; the tagline keeps its own size and shrinks only when its one line is too narrow.
 */
import { StyleSheet, View } from 'react-native';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { colors, space, type } from '../theme';
import { BRAND_TAGLINE, LOCKUP_SCALE } from './brandWords';
import { Wordmark } from './Wordmark';

interface Props {
  iconSize?: number;
  /** For a dark surface. */
  inverse?: boolean;
  /**
   * The default steps in only when this is left out; an empty string stays empty.
   */
  tagline?: string;
}

/** The large lockup of the splash, the welcome and the sign-in screens. */
export function EntryLockup({ iconSize = 112, inverse = false, tagline = BRAND_TAGLINE }: Props) {
  const fontSize = wordmarkSize(iconSize);
  // Shared by the picture and the view that casts the shadow, so that the shadow follows the
  // icon's rounded outline.
  const corner = { width: iconSize, height: iconSize, borderRadius: iconSize * 0.24 };
  return (
    <View accessible role="img" aria-label="Velmora" style={styles.column}>
      <View style={[styles.lifted, corner]}>
        <Picture source={require('../../../assets/icon.png')} style={corner} />
      </View>
      <Wordmark
        inverse={inverse}
        style={[styles.wordmark, { fontSize, lineHeight: Math.round(fontSize * 1.2) }]}
      />
      <Text
        type="eyebrow"
        color={inverse ? colors.blue100 : colors.navy900}
        numberOfLines={1}
        adjustsFontSizeToFit
        maxFontSizeMultiplier={LOCKUP_SCALE}
        style={styles.tagline}
      >
        {tagline}
      </Text>
    </View>
  );
}

/**
 * Held between 28 and 44: an icon of 112 gives 40.32, so 40; one of 64 would give 23 and gets 28;
 * one of 140 would give 50.4 and gets 44.
 */
function wordmarkSize(iconSize: number): number {
  return Math.round(Math.min(44, Math.max(28, iconSize * 0.36)));
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', alignSelf: 'stretch', gap: space.x2 },
  lifted: {
    marginBottom: space.x2,
    // A shadow needs a ground; this one doesn't shine through at the icon's corners.
    backgroundColor: colors.blue700,
    shadowColor: colors.navy900,
    shadowOpacity: 0.28,
    shadowRadius: 18,
    shadowOffset: { width: 0, height: 10 },
    elevation: 8,
  },
  wordmark: { fontFamily: type.display.fontFamily, letterSpacing: -0.8, textAlign: 'center' },
  tagline: { fontSize: 10.5, lineHeight: 14, letterSpacing: 2.4, textAlign: 'center' },
});
