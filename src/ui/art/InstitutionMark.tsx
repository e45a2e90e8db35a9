/*
 * Shows a logo when its address is https and has not failed, and letters otherwise. A failed load
 * sets `failed`, which lasts as long as the mounted mark, even when `logoUrl` changes; a caller
 * that wants another try gives the mark a new `key`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { colors, radius } from '../theme';
import { initialsOf } from './initialsOf';
import { isLogoAddress } from './institutionLogo';

interface Props {
  logoUrl?: string | null;
  initials?: string | null;
  /** The first letters of its words stand in for initials. */
  name?: string | null;
  size?: number;
}

/** An insurer's or broker's logo, else its initials. */
export function InstitutionMark({ logoUrl, name, initials, size = 42 }: Props) {
  const [failed, setFailed] = useState(false);
  // Empty initials count as none, so the name is used next; without either the box stays empty.
  const letters = initials || (name ? initialsOf(name) : '');
  // From 56 up the mark takes the card's corners and the larger letters; below 36 the letters get
  // a smaller style of their own.
  const large = size >= 56;
  const box = { width: size, height: size, borderRadius: large ? radius.card : radius.control };

  return (
    <View style={[styles.box, box]}>
      {isLogoAddress(logoUrl) && !failed ? (
        <Picture
          source={{ uri: logoUrl }}
          onError={() => setFailed(true)}
          style={{ width: size - 8, height: size - 8 }}
        />
      ) : (
        <View aria-hidden>
          <Text
            type={large ? 'label' : 'caption'}
            color={colors.navy900}
            numberOfLines={1}
            // The box doesn't grow with the text.
            maxFontSizeMultiplier={1}
            style={size < 36 && styles.small}
          >
            {letters.slice(0, 3)}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.white,
    borderWidth: 1,
    borderColor: colors.neutral200,
  },
  small: { fontSize: 9, lineHeight: 12 },
});
