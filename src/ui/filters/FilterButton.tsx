import { StyleSheet, View } from 'react-native';
import { Icon } from '../kit/Icon';
import { Press } from '../kit/Press';
import { Text } from '../Text';
import { colors, radius, space, type } from '../theme';

interface Props {
  onPress: () => void;
  label: string;
  /** How many filters are active. */
  count?: number;
  /** Stands inside the search bar. */
  inset?: boolean;
}

export function FilterButton({ onPress, label, count = 0, inset = false }: Props) {
  return (
    <Press
      label={count === 0 ? label : `${label} (${count})`}
      onPress={onPress}
      style={[
        styles.button,
        count > 0 && styles.active,
        inset && styles.inset,
        inset && count === 0 && styles.quiet,
      ]}
    >
      <Icon name="sliders-horizontal" size={22} color={colors.navy900} />
      {count !== 0 && (
        <View style={styles.badge}>
          <Text maxFontSizeMultiplier={1} color={colors.white} style={styles.count}>
            {count > 9 ? '9+' : count}
          </Text>
        </View>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.neutral300,
    borderRadius: radius.control,
    backgroundColor: colors.white,
  },
  inset: {
    width: 44,
    height: 44,
    marginRight: -space.x3,
    borderColor: 'transparent',
  },
  quiet: { backgroundColor: colors.neutral100 },
  active: { backgroundColor: colors.blue50, borderColor: colors.blue600 },
  badge: {
    position: 'absolute',
    top: -6,
    right: -6,
    minWidth: 20,
    height: 20,
    paddingHorizontal: space.x1,
    borderRadius: radius.pill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.blue600,
  },
  count: { fontFamily: type.caption.fontFamily, fontSize: 11, lineHeight: 14 },
});
