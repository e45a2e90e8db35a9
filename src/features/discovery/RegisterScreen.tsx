/*
 * Lays out a searchable list of institutions, with the search and result count in its header and
 * the source of the data in its header and footer. The caller does the filtering: it passes both
 * the loaded `register` and the rows left in `shown`. `None` compares these two to tell loading,
 * failure, an empty register and a search without results apart.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { InstitutionRecord } from '@/core/api/institutions';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandArt } from '@/ui/art/BrandArt';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { EmptyState } from '@/ui/data/EmptyState';
import { ErrorState } from '@/ui/data/ErrorState';
import { LoadingState } from '@/ui/data/LoadingState';
import { RecordList } from '@/ui/data/RecordList';
import type { LoadState } from '@/ui/data/useLoad';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { REGISTER_SOURCE_KEY } from './registerEntry';

interface Props {
  list: string;
  title: string;
  register: LoadState<InstitutionRecord[]>;
  shown: readonly InstitutionRecord[];
  /**
   * Passed through to `RecordList` untouched; this screen doesn't look into it.
   */
  question: unknown;
  /** Something is searched or chosen: the screen says how much that leaves. */
  filtered: boolean;
  row: (entry: InstitutionRecord) => ReactElement;
  loadingLabel: string;
  noneTitle: string;
  /** The search, and what stands under its result. */
  search: ReactNode;
  below: ReactNode;
  art: 'africa_dots_gold' | 'africa_dots_blue';
}

/** A part of the official register: its insurers, or its brokers. */
export function RegisterScreen(props: Props) {
  const { t } = useTranslation();
  const { register, shown, row } = props;
  const source = t(REGISTER_SOURCE_KEY);
  // The page itself doesn't scroll, since the list inside it does. The result count waits for
  // `register.data`, as a count of 0 during loading would read like a search without results.
  return (
    <Screen scroll={false}>
      <RecordList
        listKey={props.list}
        rows={shown}
        question={props.question}
        keyOf={idOf}
        renderRow={({ item }) => row(item)}
        header={
          <>
            <BrandHeader title={props.title} subtitle={source} />
            {props.search}
            {register.data && props.filtered && (
              <Text type="meta" color={colors.neutral600} aria-live="polite">
                {shown.length === 1 ? t('fltResultsOne') : t('fltResults', { count: shown.length })}
              </Text>
            )}
            {props.below}
          </>
        }
        empty={<None {...props} />}
        footer={
          <>
            <BrandArt name={props.art} width={88} opacity={0.8} />
            <Text type="meta" color={colors.neutral600} style={styles.source}>
              {source}
            </Text>
          </>
        }
      />
    </Screen>
  );
}

/**
 * Chooses what stands in place of the rows; the order of the checks matters, since each relies on
 * the ones before it.
 */
function None({ register: { data, loading, error, reload }, loadingLabel, noneTitle }: Props) {
  const { t } = useTranslation();
  // A retry after a failure shows as loading again even if the old error is still set. Neither
  // data, error nor loading also counts as loading.
  if (!data && (loading || !error)) return <LoadingState label={loadingLabel} />;
  if (!data) return <ErrorState error={error} onRetry={reload} />;
  // The register itself holds nothing, so refreshing is offered. Below this point it has entries
  // and only the search or filters left none, where a reload wouldn't help.
  if (data.length === 0) {
    return (
      <EmptyState title={noneTitle} message={t('registerEmptyBody')} action={t('refresh')} onPress={reload} />
    );
  }
  return (
    <Card>
      <Text>{noneTitle}</Text>
    </Card>
  );
}

const idOf = ({ id }: InstitutionRecord) => id;

const styles = StyleSheet.create({ source: { textAlign: 'center' } });
