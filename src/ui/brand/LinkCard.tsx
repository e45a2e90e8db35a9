/*
 * Puts a tinted icon, a title with an optional line below it, and a chevron in a pressable card.
 * The whole card is the button; nothing inside it has a press of its own.
 */
import { StyleSheet, View } from 'react-native';
import type { BrandTint } from '@/core/domain/tones';
import { Card } from '../kit/Card';
import { Icon } from '../kit/Icon';
import type { IconName } from '../kit/icons';
import { Text } from '../Text';
import { colors } from '../theme';
import { TintedIcon } from './TintedIcon';

interface Props {
  icon: IconName;
  tint?: BrandTint;
  title: string;
  /**
   * Not part of the default label, which is the title alone. A caller who wants it read out puts
   * it into `label`.
   */
  body?: string;
  /** In place of the title for screen readers. */
  label?: string;
  onPress: () => void;
}

/** A card that leads to a screen. */
export function LinkCard({ icon, tint, title, body, label = title, onPress }: Props) {
  return (
    <Card onPress={onPress} accessibilityLabel={label} style={styles.row}>
      <TintedIcon icon={icon} tint={tint} />
      <View style={styles.texts}>
        <Text type="label">{title}</Text>
        {Boolean(body) && (
          <Text type="meta" color={colors.neutral600}>
            {body}
          </Text>
        )}
      </View>
      <Icon name="chevron-right" size={20} color={colors.neutral500} />
    </Card>
  );
}

/**
 * The texts take all the free width, which keeps the chevron at the right edge and lets long words
 * wrap before it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: 2 },
});
