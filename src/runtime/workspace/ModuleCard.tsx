/*
 * Draws one module of a workspace as a card that can be pressed, or as a faded one with a chip
 * when it is closed to this person. The restricted flag drives all of that together: the press is
 * disabled, the arrow gives way to the chip, and the spoken label says so too.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

interface Props {
  title: string;
  /**
   * Null, undefined and an empty text all leave the line out, both on the card and in the spoken
   * label.
   */
  subtitle?: string | null;
  /** Shown, and closed to this person. */
  restricted?: boolean;
  /**
   * Not called while the card is restricted, because the press is disabled then.
   */
  onPress: () => void;
}

export function ModuleCard({ title, subtitle, restricted = false, onPress }: Props) {
  const { t } = useTranslation();
  return (
    <Press
      label={[title, subtitle, restricted && t('wsRestricted')].filter(Boolean).join(', ')}
      disabled={restricted}
      onPress={onPress}
      style={[styles.card, restricted && styles.restricted]}
    >
      <TintedIcon icon="layout-grid" size={42} />
      <View style={styles.texts}>
        <Text type="label">{title}</Text>
        {Boolean(subtitle) && (
          <Text type="meta" color={colors.neutral600}>
            {subtitle}
          </Text>
        )}
        {restricted && <StatusChip label={t('wsRestricted')} />}
      </View>
      {!restricted && <Icon name="chevron-right" color={colors.neutral500} />}
    </Press>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    padding: space.x4,
    overflow: 'hidden',
    backgroundColor: colors.white,
    borderWidth: 1,
    borderColor: colors.neutral200,
    borderRadius: radius.card,
  },
  restricted: { opacity: 0.55 },
  texts: { flex: 1, gap: space.x1 },
});
