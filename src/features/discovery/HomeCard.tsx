/*
 * Draws a card of the home screen with an icon, a title, an optional count and a body. The head
 * stays in place whatever the state, while `Body` shows exactly one of loading, failure, the empty
 * text or the rows. The card fetches nothing and cuts nothing off: the caller passes the rows to
 * draw and the total separately.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { InlineFailure } from '@/ui/data/InlineFailure';
import { InlineLoading } from '@/ui/data/InlineLoading';
import { Card } from '@/ui/kit/Card';
import { CardLink } from '@/ui/kit/CardLink';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { RecordRow, type RecordRowProps } from '@/ui/kit/RecordRow';
import { Rows } from '@/ui/kit/Rows';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

/**
 * The key is part of the row's data, since the card builds the list elements itself.
 */
type HomeCardRow = RecordRowProps & { key: string };

interface Props {
  icon: IconName;
  title: string;
  /** How many there are in all; unknown while they load. */
  count?: number;
  /** What the count counts, for screen readers. */
  countLabel?: string;
  /**
   * Wins over `error` and `rows`. A caller that wants old rows to stay during a reload must pass
   * false here.
   */
  loading: boolean;
  error: unknown;
  onRetry: () => unknown;
  rows: readonly HomeCardRow[];
  /**
   * The link shows only below rows: while loading, after a failure or with no rows it is left out.
   */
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

/**
 * The order of the checks matters. Rows are empty during a first load and after a failure as well,
 * so testing them earlier would claim that there is nothing when that isn't known yet.
 */
function Body({ loading, error, onRetry, rows, onSeeAll, empty, emptyAction }: Props) {
  const { t } = useTranslation();
  if (loading) return <InlineLoading />;
  if (error) return <InlineFailure error={error} onRetry={onRetry} />;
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
  // `brief` comes before the spread, so a row that sets it itself has the last word.
  const drawn = rows.map((row) => <RecordRow brief {...row} key={row.key} />);
  // Without the link the rows go into `Rows`; with it they share a plain view with the link as the
  // last entry.
  if (!onSeeAll) return <Rows>{drawn}</Rows>;
  return (
    <View>
      {drawn}
      <CardLink onPress={onSeeAll}>{t('seeAll')}</CardLink>
    </View>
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
});
