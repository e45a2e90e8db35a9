import { StyleSheet, View } from 'react-native';
import { highContrast, useHighContrast } from '../highContrast';
import { colors } from '../theme';
import { Icon } from './Icon';

interface Props {
  /** 'mixed': it is neither, or not known. */
  checked: boolean | 'mixed';
}

/** The drawn box of a checkbox. Whoever takes the press says its role and state. */
export function TickBox({ checked }: Props) {
  const strongBorder = useHighContrast();
  return (
    <View style={[styles.box, strongBorder && styles.strongBorder, checked === true && styles.checked]}>
      {checked === true && <Icon name="check" size={16} strokeWidth={3} color={colors.white} />}
      {checked === 'mixed' && <Icon name="minus" size={16} strokeWidth={3} color={colors.neutral500} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: colors.neutral400,
    borderRadius: 6,
    backgroundColor: colors.white,
  },
  strongBorder: { borderColor: highContrast.border },
  checked: { borderColor: colors.blue600, backgroundColor: colors.blue600 },
});
