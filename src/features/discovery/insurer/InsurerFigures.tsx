/*
 * Shows an insurer's key figures side by side in one card, each as a value over its label. The
 * number of products is shown even when it is 0, while branches and city are left out when there
 * are none.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Card } from '@/ui/kit/Card';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

interface Props {
  products: number;
  branches: number;
  /** Of the head office. */
  city?: string | null;
}

/**
 * Only exactly 1 takes the singular label; 0 takes the plural.
 */
export function InsurerFigures({ products, branches, city }: Props) {
  const { t } = useTranslation();
  return (
    <Card style={styles.row}>
      <Figure
        value={String(products)}
        label={t(products === 1 ? 'insurerStatProduct' : 'insurerStatProducts')}
      />
      {branches > 0 && <Figure value={String(branches)} label={t('insurerStatBranches')} />}
      {city && <Figure value={city} label={t('headOffice')} />}
    </Card>
  );
}

/**
 * Grouped as one accessible element, so a screen reader says value and label together instead of
 * stopping at each.
 */
function Figure({ value, label }: { value: string; label: string }) {
  return (
    <View accessible aria-label={`${value} ${label}`} style={styles.figure}>
      <Text type="cardTitle" maxFontSizeMultiplier={1.3} style={styles.centred}>
        {value}
      </Text>
      <Text type="caption" color={colors.neutral600} maxFontSizeMultiplier={1.3} style={styles.centred}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  figure: { flex: 1, alignItems: 'center', gap: space.x1 },
  centred: { textAlign: 'center' },
});
