import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { StatusTone } from '@/core/domain/tones';
import { useTranslation } from '@/i18n/useTranslation';
import { InlineLoading } from '@/ui/data/InlineLoading';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/icons';
import { Notice } from '@/ui/kit/Notice';
import { ripple } from '@/ui/kit/ripple';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

export interface HomeCardRow {
  key: string;
  title: string;
  line?: string | null;
  chip?: { label: string; tone: StatusTone };
  onPress: () => void;
}

interface Props {
  icon: IconName;
  title: string;
  /** How many there are in all; unknown while they load. */
  count?: number;
  /** What the count counts, for screen readers. */
  countLabel?: string;
  loading: boolean;
  error: unknown;
  onRetry: () => unknown;
  rows: readonly HomeCardRow[];
  onSeeAll?: () => void;
  empty: string;
  emptyAction?: { label: string; onPress: () => void };
}

/** One source of the home screen in short. It loads, fails and is tried again without the others. */
export function HomeCard(props: Props) {
  const { icon, title, count, countLabel } = props;
  return (
    <Card>
      <View style={styles.head}>
        <Icon name={icon} size={22} color={colors.blue600} />
        <Text type="cardTitle" role="heading" aria-level={3} style={styles.fill}>
          {title}
        </Text>
        {count !== undefined && (
          <View
            style={styles.badge}
            role="img"
            aria-label={countLabel ? `${count} ${countLabel}` : String(count)}
          >
            <Text type="caption" color={colors.navy900} maxFontSizeMultiplier={1.3}>
              {count}
            </Text>
          </View>
        )}
      </View>
      <Body {...props} />
    </Card>
  );
}

function Body({ loading, error, onRetry, rows, onSeeAll, empty, emptyAction }: Props) {
  const { t } = useTranslation();
  if (loading) return <InlineLoading />;
  if (error) {
    return (
      <View>
        <Notice tone="error" text={t('loadErrorShort')} />
        <CardLink onPress={onRetry}>{t('retry')}</CardLink>
      </View>
    );
  }
  if (rows.length === 0) {
    return (
      <View>
        <Text type="meta" color={colors.neutral600}>
          {empty}
        </Text>
        {emptyAction && <CardLink onPress={emptyAction.onPress}>{emptyAction.label}</CardLink>}
      </View>
    );
  }
  return (
    <View>
      {rows.map((row) => (
        <Row key={row.key} row={row} />
      ))}
      {onSeeAll && <CardLink onPress={onSeeAll}>{t('seeAll')}</CardLink>}
    </View>
  );
}

function Row({ row: { title, line, chip, onPress } }: { row: HomeCardRow }) {
  return (
    <Pressable
      role="button"
      aria-label={[title, line].filter(Boolean).join('. ')}
      onPress={onPress}
      android_ripple={ripple()}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.texts}>
        <Text type="label" numberOfLines={2}>
          {title}
        </Text>
        {Boolean(line) && (
          <Text type="meta" numberOfLines={2} color={colors.neutral600}>
            {line}
          </Text>
        )}
      </View>
      {chip && (
        <View style={styles.chip}>
          <StatusChip {...chip} />
        </View>
      )}
      <Icon name="chevron-right" size={18} color={colors.neutral500} />
    </Pressable>
  );
}

function CardLink({ children, onPress }: { children: ReactNode; onPress: () => void }) {
  return (
    <Pressable role="button" onPress={onPress} hitSlop={4} style={styles.link}>
      <Text type="label" color={colors.blue600}>
        {children}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  fill: { flex: 1 },
  badge: {
    minWidth: 28,
    height: 28,
    paddingHorizontal: space.x2,
    borderRadius: radius.pill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.blue50,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x2,
    minHeight: 56,
    paddingVertical: space.x2,
    borderTopWidth: 1,
    borderTopColor: colors.neutral100,
  },
  pressed: { opacity: 0.7 },
  // Room for a number in one piece; a long chip gives way.
  texts: { flex: 1, minWidth: 112, gap: 2 },
  chip: { flexShrink: 1 },
  // Its touch area reaches into the card's edge.
  link: { minHeight: 44, marginBottom: -space.x3, justifyContent: 'center', alignSelf: 'flex-start' },
});
