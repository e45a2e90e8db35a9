/*
 * A round button with an icon, and an optional red dot in its corner for news. The words of
 * `label` are not drawn; they name the button for screen readers, and the header's tests find it
 * by them.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../kit/Icon';
import type { IconName } from '../kit/iconPaths';
import { Press } from '../kit/Press';
import { Text } from '../Text';
import { colors, type } from '../theme';

interface Props {
  icon: IconName;
  label: string;
  onPress?: () => void;
  /** How many are unread, or that something is. */
  badge?: number | boolean;
}

/**
 * A badge of 0 or `false` draws nothing, `true` a bare dot, 5 the digit and 12 the text 9+.
 * `Boolean` matters here: a bare 0 would itself be rendered, and React Native allows no text
 * outside a Text.
 */
export function HeaderIconButton({ icon, label, onPress, badge = false }: Props) {
  return (
    <Press label={label} onPress={onPress} hitSlop={6} style={styles.circle}>
      <Icon name={icon} size={22} color={colors.navy900} strokeWidth={2} />
      {Boolean(badge) && (
        <View style={styles.dot}>
          {typeof badge === 'number' && (
            <Text color={colors.white} maxFontSizeMultiplier={1} style={styles.number}>
              {badge > 9 ? '9+' : badge}
            </Text>
          )}
        </View>
      )}
    </Press>
  );
}

/**
 * The circle is 44 wide, and the hitSlop of 6 on each side makes it 56 to the touch. The number
 * does not grow with the system's font size, as the dot is only 10 high.
 */
const styles = StyleSheet.create({
  circle: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
    borderWidth: 1,
    borderColor: colors.neutral200,
    overflow: 'hidden',
  },
  dot: {
    position: 'absolute',
    top: 6,
    right: 6,
    minWidth: 10,
    height: 10,
    paddingHorizontal: 2,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.danger,
  },
  number: { fontFamily: type.eyebrow.fontFamily, fontSize: 8, lineHeight: 10 },
});
