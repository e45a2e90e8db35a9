/*
 * Draws a portal's figures as a grid of cards that can lead to the screen behind them. The
 * metrics, the portal's routes and the person's capabilities go through one function that splits
 * them into urgent cards and others. Both groups are drawn by the same helper, and the urgent ones
 * stand first under a heading of their own.
 */
import { type Href, router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { KpiMetric } from '@/core/api/agent';
import { colon } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { useCapabilities } from '@/runtime/capabilities';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { Section } from '@/ui/kit/Section';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { useColumns } from '@/ui/useColumns';
import { FigureText } from './FigureText';
import { type KpiCard, type KpiRoutes, kpiCards } from './kpiCards';

interface Props {
  metrics: readonly KpiMetric[];
  routes: KpiRoutes;
}

/** The figures of a portal's home; what waits for the person comes first. */
export function KpiGrid({ metrics, routes }: Props) {
  const { t } = useTranslation();
  const { row } = useColumns({ minItem: 150 });
  const capabilities = useCapabilities((state) => state.caps);
  const { urgent, others } = kpiCards(metrics, routes, capabilities);
  // The flag comes from the group, not from the card, so the cards of one group look and sound
  // alike.
  const figures = (cards: readonly KpiCard[], isUrgent: boolean) => (
    <View style={row}>
      {cards.map((card) => (
        <Figure key={card.id} card={card} isUrgent={isUrgent} />
      ))}
    </View>
  );
  // With nothing urgent there is nothing to set apart, so the figures stand without headings. This
  // also covers two empty groups, which give an empty row.
  if (urgent.length === 0) return figures(others, false);

  return (
    <>
      <Section title={t('kpiNeedsAttention')}>{figures(urgent, true)}</Section>
      {others.length > 0 && <Section title={t('kpiOverview')}>{figures(others, false)}</Section>}
    </>
  );
}

function Figure({ card, isUrgent }: { card: KpiCard; isUrgent: boolean }) {
  const { t, language } = useTranslation();
  // The same `minItem` as in the grid above: row and item have to reckon with the same columns, so
  // change both together.
  const { item } = useColumns({ minItem: 150 });
  const { href, value } = card;
  // A card has either a key to translate or a label of its own, which is shown as it came.
  const title = card.label ? t(card.label) : card.ownLabel;
  // The card is read out as one phrase, title first and then value. An urgent card adds the words
  // for it, since colour and icon say nothing to a screen reader.
  const spoken = `${title}${colon(language)}${value}`;
  return (
    <Card
      style={[styles.card, item, isUrgent && styles.urgent]}
      onPress={href ? () => router.push(href as Href) : undefined}
      accessibilityLabel={isUrgent ? `${spoken}, ${t('kpiNeedsAttention')}` : spoken}
    >
      <View style={styles.line}>
        {isUrgent && <Icon name="triangle-alert" size={16} color={colors.warningText} />}
        <Text type="meta" color={colors.neutral600} style={styles.text}>
          {title}
        </Text>
        {href && <Icon name="chevron-right" size={18} color={colors.neutral500} />}
      </View>
      <FigureText value={value} />
      {isUrgent && (
        <Text type="caption" color={colors.warningText}>
          {t('kpiNeedsAttention')}
        </Text>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.x2 },
  urgent: { borderColor: colors.warning },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.x1 },
  text: { flex: 1 },
});
