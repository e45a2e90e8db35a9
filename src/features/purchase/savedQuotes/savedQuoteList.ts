/*
 * Describes to the shared list how saved quotes are filtered, sorted and searched; it filters
 * nothing itself. The options for category and status are gathered from the quotes at hand, and
 * the matchers later compare a quote with the option chosen. Both sides derive their value by the
 * same function, which is what makes an option find the quotes it came from. Section keys must
 * equal the matcher keys, and the sort values the sorter keys.
 */
import { lineFamily } from '@/core/domain/lines';
import { num } from '@/core/domain/num';
import type { SavedQuoteSummary } from '@/core/domain/purchaseRecords';
import { quoteOutcome } from '@/core/domain/quotes';
import type { Translator } from '@/i18n/useTranslation';
import { byDate, byNumber } from '@/ui/filters/comparators';
import { periodMatcher } from '@/ui/filters/periods';
import { optionsFrom, periodSection, sortSection } from '@/ui/filters/sections';
import type { ListFilterOptions } from '@/ui/list/useFilteredRows';

/** How a quote stands for its owner: an offer that has run out is expired, whatever its status still says. */
export const quoteStanding = (quote: SavedQuoteSummary) => quoteOutcome(quote) ?? quote.status ?? null;

/** How the saved quotes are filtered, sorted and searched. */
export function savedQuoteList(
  quotes: readonly SavedQuoteSummary[],
  { t, td }: Pick<Translator, 't' | 'td'>,
) {
  const statusText = (code: string | null | undefined) => td(`quoteStatus_${code}`, code);
  // The value is the family, not the line code itself, so lines of one family share a filter. A
  // line without a family gets no translated label.
  const families = optionsFrom(quotes, ({ line_code }) => {
    const value = lineFamily(line_code);
    return { value, label: value && t(`lineFamily_${value}`) };
  });
  // Options come from the standing rather than the stored status: an offer that has run out is
  // listed under expired.
  const standings = optionsFrom(quotes, (quote) => {
    const value = quoteStanding(quote);
    return { value, label: statusText(value) };
  });
  return {
    list: 'customer.quotes',
    sections: [
      { key: 'family', title: t('filterCategory'), single: false, options: families },
      { key: 'status', title: t('filterStatus'), single: false, options: standings },
      periodSection(t, 'period', t('fltCreated')),
      sortSection(t, [
        { value: 'recent', label: t('fltSortRecent') },
        { value: 'oldest', label: t('fltSortOldest') },
        { value: 'price', label: t('fltSortAmountLow') },
      ]),
    ],
    matchers: {
      // Has to stay in step with the value given to the family options above.
      family: ({ line_code }, value) => lineFamily(line_code) === value,
      // Comparing quote.status here instead would miss offers that have run out, since their
      // stored status may not have changed.
      status: (quote, value) => quoteStanding(quote) === value,
      period: periodMatcher(({ created_at }) => created_at),
    },
    sorters: {
      recent: byDate(({ created_at }) => created_at),
      oldest: byDate(({ created_at }) => created_at, 'asc'),
      price: byNumber(({ lowest_total_minor }) => num(lowest_total_minor), 'asc'),
    },
    // Line code and status text are searched along with the names, so a quote can be found without
    // knowing its product.
    search: (quote) => [
      quote.product_name,
      quote.quote_number,
      quote.vehicle_label,
      quote.line_code,
      quote.carrier_name,
      quote.provider_name,
      statusText(quote.status),
    ],
  } satisfies ListFilterOptions<SavedQuoteSummary>;
}
