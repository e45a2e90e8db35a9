/*
 * Loads the comparison for the quote id in the route and shows it as a table of offers. The screen
 * keeps the loaded comparison in one place, and the refresh button overwrites it with a newly
 * requested one. The table itself appears from two offers upwards; below that a notice takes its
 * place. Comparison then turns the rows into table rows, adding a heading wherever a new section
 * starts.
 */
import { useLocalSearchParams } from 'expo-router';
import { type QuoteComparison, QuoteWorkflowApi } from '@/core/api/quoteWorkflow';
import { listOf } from '@/core/domain/json';
import { comparisonRows } from '@/core/domain/quoteComparison';
import { roleToPortal } from '@/core/portals';
import { useSession } from '@/core/session';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { CompareTable, type TableRow } from '@/features/purchase/offers/CompareTable';
import { currentComparison } from '@/features/purchase/offers/currentComparison';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { LoadingState } from '@/ui/data/LoadingState';
import { StateNotice } from '@/ui/data/StateNotice';
import { useAction } from '@/ui/data/useAction';
import { useFormatters } from '@/ui/data/useFormatters';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Screen } from '@/ui/kit/Screen';

/** The offers of a quote side by side, as the server compares them. */
export default function QuoteComparisonScreen() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  // Depends on id, so moving to another quote on the same mounted screen loads that quote's
  // comparison.
  const comparison = useLoad(() => currentComparison(id), [id]);
  const refresh = useAction();
  const { data } = comparison;
  // Stays 0 until data arrives, which also keeps the subtitle away. The loading and error states
  // below test data itself, so a count of 0 is not mistaken for a finished answer.
  const count = listOf(data?.offers).length;

  // Exists only once there is data; before that, retrying goes through the error card's reload. On
  // refresh the request is awaited before setData is called, so a failed request leaves the old
  // table in place and its error shows beneath it.
  const refreshBar = data && (
    <CtaBar>
      <Button
        variant="secondary"
        icon="refresh-cw"
        label={t('qwCompareRefresh')}
        loading={refresh.running}
        onPress={() => void refresh.run(async () => comparison.setData(await QuoteWorkflowApi.compare(id)))}
      />
    </CtaBar>
  );

  return (
    <Screen footer={refreshBar}>
      <BrandHeader
        title={t('qwCompareTitle')}
        subtitle={count > 0 ? t('qwCompareSubtitle', { count }) : undefined}
      />
      {!data && comparison.loading && <LoadingState label={t('qwCompareLoading')} />}
      {!data && !comparison.loading && (
        <ErrorCard error={comparison.error} fallback={t('qwCompareFailed')} onRetry={comparison.reload} />
      )}
      {data && count < 2 && (
        <StateNotice
          icon="inbox"
          tint="neutral"
          title={t('qwCompareNeedTwo')}
          message={t('qwCompareFailed')}
        />
      )}
      {data?.is_expired === true && <Banner icon="triangle-alert" tint="red" body={t('qwCompareExpired')} />}
      {data && count >= 2 && <Comparison comparison={data} />}
      {Boolean(refresh.error) && <ErrorCard error={refresh.error} fallback={t('qwCompareFailed')} />}
    </Screen>
  );
}

/**
 * Rendered only with two or more offers. Rows come from the whole comparison, while columns and
 * marks come from its offers, so both have to follow the same offer order.
 */
function Comparison({ comparison }: { comparison: QuoteComparison }) {
  const { t, td, language } = useTranslation();
  const { xaf } = useFormatters();
  // The workspace's role only picks the money formatter here: xaf for the customer portal, fcfa
  // for any other.
  const portal = useSession(({ activeWorkspace }) => roleToPortal(activeWorkspace?.role_code));
  const markOf = useInsurerMark();
  const offers = listOf(comparison.offers);
  const rows = comparisonRows(comparison, language, {
    included: t('cmpIncluded'),
    notIncluded: t('cmpNotIncluded'),
    applies: t('cmpApplies'),
    none: t('cmpNone'),
  });

  return (
    <CompareTable
      rows={rows.flatMap((row, index): TableRow[] => {
        const { section } = row;
        // Only these rows are named by copy keys; a cover may be called like one.
        const named = !section || section === 'price' ? { ...row, label: td(row.label, row.label) } : row;
        // Rows of one section must be adjacent, as only the row directly before is looked at. With
        // the sections price, A, A, B, headings go before the second and fourth rows; price never
        // gets one. If A came back after B, its heading would be repeated under the same key.
        const opensSection = section && section !== 'price' && section !== rows[index - 1]?.section;
        if (!opensSection) return [named];
        const label = td(`cmpSection_${section}`, section);
        // The heading goes in front of the row that opened the section, and flatMap flattens the
        // pair. It has no cells, and its key prefix keeps it apart from the row keys.
        return [{ key: `section:${section}`, label, heading: true, cells: [] }, named];
      })}
      columns={offers.length}
      money={portal === 'customer' ? xaf : fcfa}
      marks={offers.map(({ carrier, ...offer }) => markOf({ ...offer, carrier_name: carrier }))}
    />
  );
}
