import type { Href } from 'expo-router';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { BrandTint, StatusTone } from '@/core/domain/tones';
import { InstitutionMark } from '../art/InstitutionMark';
import { initialsOf } from '../art/initialsOf';
import { TintedIcon } from '../brand/TintedIcon';
import { Text } from '../Text';
import { colors, radius, space, type } from '../theme';
import { useIsNarrow } from '../useColumns';
import { wordsFit } from '../wordsFit';
import { Icon } from './Icon';
import type { IconName } from './iconPaths';
import { Press } from './Press';
import { StatusChip } from './StatusChip';

export interface RecordRowProps {
  title: string;
  subtitle?: string | null;
  icon?: IconName;
  /** Puts the icon on a tinted tile. */
  tint?: BrandTint;
  /** An institution's logo, else its initials, in place of the icon. */
  mark?: { logoUrl?: string | null; name?: string | null; initials?: string | null } | null;
  /** In words; with a tone it is a chip at the end of the row, or beneath the texts in a card and on a small phone. */
  status?: string | null;
  tone?: StatusTone;
  /** In place of the texts for screen readers. */
  label?: string;
  to?: Href;
  onPress?: () => unknown;
  /** Stands alone, with the look of a card; otherwise rows follow each other with a line between them. */
  card?: boolean;
  /** Cuts long texts after two lines. */
  brief?: boolean;
}

/** The width of all in a row but the words of its chip: margins, mark, gaps, the least for the texts, arrow. */
const BESIDE_CHIP = 308;

/** A record in one row; it leads to the record when there is anywhere to go. */
export function RecordRow(props: RecordRowProps) {
  const { title, subtitle, icon, tint, mark, status, tone, to, onPress, card = false } = props;
  const numberOfLines = props.brief ? 2 : undefined;
  const words = status?.replaceAll('_', ' ');
  // Beside several lines of text it would leave them little room.
  const room = useWindowDimensions().width - BESIDE_CHIP;
  const isChipBeneath = useIsNarrow() || card || !wordsFit([words ?? ''], type.caption.fontSize, room);
  const chip = words && tone && <StatusChip label={words} tone={tone} />;
  return (
    <Press
      label={props.label ?? [title, subtitle, words].filter(Boolean).join(', ')}
      to={to}
      onPress={onPress}
      style={[styles.row, card ? styles.card : styles.line]}
    >
      {mark ? (
        <InstitutionMark
          key={mark.logoUrl}
          logoUrl={mark.logoUrl}
          initials={mark.initials || initialsOf(mark.name)}
        />
      ) : icon && tint ? (
        <TintedIcon icon={icon} tint={tint} />
      ) : (
        icon && (
          <View style={styles.icon}>
            <Icon name={icon} size={26} color={colors.navy800} />
          </View>
        )
      )}
      <View style={styles.texts}>
        <Text type="label" numberOfLines={numberOfLines}>
          {title}
        </Text>
        {Boolean(subtitle) && (
          <Text type="meta" color={colors.neutral600} numberOfLines={numberOfLines}>
            {subtitle}
          </Text>
        )}
        {Boolean(words) && !tone && (
          <Text type="caption" color={colors.blue700}>
            {words}
          </Text>
        )}
        {isChipBeneath && chip}
      </View>
      {!isChipBeneath && chip && <View style={styles.chip}>{chip}</View>}
      {(to ?? onPress) && (
        <View aria-hidden>
          <Icon name="chevron-right" size={20} color={colors.neutral500} />
        </View>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3, minHeight: 64, overflow: 'hidden' },
  line: { paddingVertical: space.x2, borderBottomWidth: 1, borderBottomColor: colors.neutral100 },
  card: {
    padding: space.x4,
    backgroundColor: colors.white,
    borderWidth: 1,
    borderColor: colors.neutral200,
    borderRadius: radius.card,
  },
  icon: { width: 36, alignItems: 'center' },
  // Room for a number in one piece; a long chip gives way.
  texts: { flex: 1, minWidth: 112, gap: space.x1 },
  chip: { flexShrink: 1 },
});
