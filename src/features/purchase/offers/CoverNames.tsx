/*
 * Lists the covers of an offer as two check lists, those included and those that can be added, and
 * counts the ones left out. Both lists are cut from one ordered array, so the limit holds for them
 * together.
 */
import type { CoverageSummary } from '@/core/domain/coverage';
import { useTranslation } from '@/i18n/useTranslation';
import { CheckList } from '@/ui/brand/CheckList';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

/** So many covers are named before the rest is only counted. */
const SHOWN_COVERS = 6;
/** Longer names need the whole width. */
const SHORT_NAME = 18;

/** What an offer covers, what can be added to it last. */
export function CoverNames({ coverage, all }: { coverage: CoverageSummary; all: boolean }) {
  const { t } = useTranslation();
  const { coverages } = coverage;
  // Included covers come first, so that the limit cuts optional ones before them.
  const covers = [
    ...coverages.filter((cover) => !cover.optional),
    ...coverages
      .filter((cover) => cover.optional)
      .map((cover) => ({ ...cover, name: `${cover.name} (${t('cmpOptional')})` })),
  ];
  const shown = all ? covers : covers.slice(0, SHOWN_COVERS);
  // With 8 covers and all unset, 6 are shown and 2 are counted. With all set this is 0 and the
  // count disappears.
  const hidden = covers.length - shown.length;
  // Only names in sight are measured, and optional ones with their added word. One name over 18
  // characters puts both lists into a single column.
  const inColumns = shown.length > 1 && shown.every(({ name }) => name.length <= SHORT_NAME);
  const list = (optional: boolean) => ({
    items: shown.filter((cover) => cover.optional === optional).map(({ name }) => name),
    columns: inColumns ? 2 : 1,
    compact: true,
  });
  return (
    <>
      {covers.length === 0 && <Text color={colors.neutral600}>{t('offerNoCover')}</Text>}
      <CheckList {...list(false)} tint="blue" />
      <CheckList {...list(true)} tint="neutral" mark="plus" plain />
      {hidden > 0 && (
        <Text type="label" color={colors.blue600}>
          {t('roMore', { count: hidden })}
        </Text>
      )}
    </>
  );
}
