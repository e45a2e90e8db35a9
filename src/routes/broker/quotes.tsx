/*
 * Lists the broker's quotes, with filters, orders and search over a single load. A quote's state
 * is worked out in one function that feeds both the status filter and the row's chip, so a quote
 * is filtered under the same state it shows. The route's parameters set the starting filters, and
 * a row opens the quote's page.
 */
import { useLocalSearchParams } from 'expo-router';
import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import type { PartnerQuote } from '@/core/api/partnerBook';
import { num } from '@/core/domain/num';
import { quoteOutcome } from '@/core/domain/quotes';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { joined } from '@/partner/joined';
import { useLoad } from '@/ui/data/useLoad';
import { byDate, byNumber, byText } from '@/ui/filters/comparators';
import { filtersFromParams } from '@/ui/filters/selection';
import { ListScreen } from '@/ui/list/ListScreen';

/**
 * The outcome wins wherever quoteOutcome gives one; the stored status stands in only when that is
 * null or undefined. The search below is given the stored status, which can differ from the state
 * on the chip.
 */
const stateOf = (quote: PartnerQuote) => quoteOutcome(quote) ?? quote.status;

export default function BrokerQuotes() {
  const params = useLocalSearchParams();
  const { t, td, date } = useTranslation();
  const status = (code?: string | null) => td(`quoteStatus_${code}`, code);
  // Names the product line alike in the filter and in the row's title.
  const line = (code?: string | null) => td(`line_${code}`, code);
  return (
    <ListScreen
      list="broker.quotes"
      initial={filtersFromParams(params)}
      title={t('agQuotes')}
      subtitle={t('brQuotesSubtitle')}
      records={useLoad(BrokerWorkspaceApi.quotes, [], 'quotes')}
      loadingLabel={t('quotesLoading')}
      noneTitle={t('agNoQuotes')}
      noneMessage={t('brNoQuotesBody')}
      spec={{
        status: stateOf,
        statusLabel: status,
        dims: [
          {
            key: 'line',
            title: t('fltProductFamily'),
            get: ({ line_code }) => ({ value: line_code, label: line(line_code) }),
          },
        ],
        // Creation is the only date used here: for the filter, for the recent and oldest orders
        // and in the subtitle.
        date: (quote) => quote.created_at,
        dateKey: 'created',
        dateTitle: t('brCreated'),
        orders: [
          ['recent', 'fltSortRecent', byDate((quote) => quote.created_at)],
          ['oldest', 'fltSortOldest', byDate((quote) => quote.created_at, 'asc')],
          ['premium', 'fltSortAmountHigh', byNumber((quote) => num(quote.best_premium_minor))],
          ['name', 'fltSortName', byText((quote) => quote.customer_name)],
        ],
      }}
      search={(quote) => [quote.customer_name, quote.line_code, quote.status, quote.channel]}
      row={(quote) => {
        // The loose == null below catches both null and undefined but lets 0 through. Without a
        // premium the subtitle counts the offers, taking a missing count as 0; with one, even a
        // premium of 0, it shows the amount.
        const { id, best_premium_minor: premium, offers } = quote;
        // Built once because it is used twice: the row shows it, and the link carries it to the
        // quote's page.
        const title = joined(quote.customer_name, line(quote.line_code));
        return {
          icon: 'signature',
          title,
          subtitle: [
            premium == null
              ? t('brOffersCount', { count: offers ?? 0 })
              : t('brBestOffer', { amount: fcfa(premium) }),
            date(quote.created_at),
          ].join(' · '),
          status: status(stateOf(quote)),
          to: { pathname: '/broker/quotes/[id]', params: { id, title } },
        };
      }}
    />
  );
}
