/*
 * Sums up one part of a report: a heading with an edit link, a line with an icon for each text
 * that is present, and the caller's content below. Nothing is changed here; `onEdit` leaves it to
 * the caller to lead back to the right step.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BrandTint } from '@/core/domain/tones';
import { colon } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

interface Props {
  icon: IconName;
  tint: BrandTint;
  title: string;
  /** What the link changes, for screen readers. */
  editLabel: string;
  /**
   * Called by the link in the heading. Its visible word is the same on every card, so `editLabel`
   * is what tells one link from another when they are read out.
   */
  onEdit: () => void;
  /** Those without a text are left out. */
  lines: readonly (readonly [IconName, string | null | undefined])[];
  children?: ReactNode;
}

/** A part of what is about to be sent, with the way back to change it. */
export function ReviewCard({ icon, tint, title, editLabel, onEdit, lines, children }: Props) {
  // The lines further down are keyed by their place in `lines`, counted before the empty ones are
  // left out. With the texts 'a', null and 'b' the keys are 0 and 2, so 'b' keeps its key when the
  // middle text is filled in.
  const { t, language } = useTranslation();
  return (
    <Card>
      <View style={[styles.row, styles.head]}>
        <TintedIcon icon={icon} tint={tint} size={40} />
        <Text type="cardTitle" role="heading" aria-level={2} style={styles.title}>
          {title}
        </Text>
        <Press
          label={t('claimStepReview') + colon(language) + editLabel}
          onPress={onEdit}
          hitSlop={8}
          style={styles.edit}
        >
          <Icon name="pencil" size={16} color={colors.blue600} />
          <Text type="label" color={colors.blue600}>
            {t('claimEdit')}
          </Text>
        </Press>
      </View>
      {lines.map(
        ([mark, text], index) =>
          Boolean(text) && (
            <View key={index} style={styles.row}>
              <Icon name={mark} size={18} color={colors.neutral600} />
              <Text type="meta" color={colors.neutral800} style={styles.words}>
                {text}
              </Text>
            </View>
          ),
      )}
      {children}
    </Card>
  );
}

/**
 * The automatic margin in `edit` holds the link at the end of the row, even when it has wrapped
 * below the title. Its height of at least 32, with a `hitSlop` of 8 above and below, makes a touch
 * area of 48.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  // The link goes below a title that leaves it no room.
  head: { flexWrap: 'wrap' },
  title: { flexGrow: 1, flexShrink: 1 },
  words: { flex: 1 },
  edit: { marginLeft: 'auto', flexDirection: 'row', alignItems: 'center', gap: space.x1, minHeight: 32 },
});
