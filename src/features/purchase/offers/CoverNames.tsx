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
  const covers = [
    ...coverages.filter((cover) => !cover.optional).map(({ name }) => name),
    ...coverages.filter((cover) => cover.optional).map(({ name }) => `${name} (${t('cmpOptional')})`),
  ];
  const shown = all ? covers : covers.slice(0, SHOWN_COVERS);
  const hidden = covers.length - shown.length;
  const inColumns = shown.length > 1 && shown.every((name) => name.length <= SHORT_NAME);
  return (
    <>
      {covers.length > 0 ? (
        <CheckList items={shown} tint="blue" compact columns={inColumns ? 2 : 1} />
      ) : (
        <Text color={colors.neutral600}>{t('offerNoCover')}</Text>
      )}
      {hidden > 0 && (
        <Text type="label" color={colors.blue600}>
          {t('roMore', { count: hidden })}
        </Text>
      )}
    </>
  );
}
