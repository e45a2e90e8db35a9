/*
 * Draws pressable tiles from the array it is given, each with a label over an amount. It holds no
 * selection of its own: the parent says which tiles are selected and gives each its press handler.
 * The same flag drives the highlight and aria-pressed, so sight and screen readers agree.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { agentColors, agentLayout, agentType, colors } from '@/ui/theme';
import { useColumns } from '@/ui/useColumns';
import { FigureText } from '../../FigureText';

export interface EarningsTile {
  /**
   * Has to be unique among the tiles, since React tells them apart by it.
   */
  key: string;
  label: string;
  amount: string;
  selected: boolean;
  onPress: () => void;
}

/** The wallet's figures; each filters the list by what it counts. */
export function EarningsTiles({ tiles }: { tiles: readonly EarningsTile[] }) {
  const { t } = useTranslation();
  // One call gives both styles: row for the container and item for each tile.
  const { row, item } = useColumns({ minItem: 140 });
  return (
    <View style={row}>
      {tiles.map(({ key, label, amount, selected, onPress }) => (
        <Press
          key={key}
          label={t('ernTileA11y', { label, amount })}
          aria-pressed={selected}
          onPress={onPress}
          style={[styles.tile, item, selected && styles.selected]}
        >
          <Text color={colors.neutral600} style={agentType.caption}>
            {label}
          </Text>
          <FigureText value={amount} />
        </Press>
      ))}
    </View>
  );
}

/**
 * The selected style comes last in the tile's style list and so wins over its colours; the border
 * width stays the same, and the tile does not shift.
 */
const styles = StyleSheet.create({
  tile: {
    gap: agentLayout.rowGap / 2,
    minHeight: agentLayout.bottomNavHeight,
    padding: agentLayout.cardPadding,
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: agentColors.border,
    borderRadius: agentLayout.cardRadius,
    backgroundColor: agentColors.surface,
  },
  selected: { borderColor: agentColors.actionBlue, backgroundColor: agentColors.blueTint },
});
