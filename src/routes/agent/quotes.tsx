/*
 * Lists the quotes of the agent's clients, with a button above the list that begins a new assisted
 * sale. One function, stateOf, settles what state a quote is in, and the filter, the search and
 * the row's status use it alike. Each row opens the quote's page and takes its title along.
 */
import { router } from 'expo-router';
import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import type { PartnerQuote } from '@/core/api/partnerBook';
import { quoteOutcome } from '@/core/domain/quotes';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { joined } from '@/partner/joined';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { ListScreen } from '@/ui/list/ListScreen';

/**
 * An outcome from quoteOutcome wins over the stored status; the status counts when the outcome is
 * null or undefined. Filter by quote.status alone and the filter could disagree with the status
 * that the row shows.
 */
const stateOf = (quote: PartnerQuote) => quoteOutcome(quote) ?? quote.status;

export default function AgentQuotes() {
  const { t, td, date } = useTranslation();
  const status = (code?: string | null) => td(`quoteStatus_${code}`, code);
  // Shared by the filter label and the row title, so a product line reads the same in both.
  const line = (code?: string | null) => td(`line_${code}`, code);
  return (
    <ListScreen
      list="agent.quotes"
      title={t('agQuotes')}
      subtitle={t('agQuotesSubtitle')}
      records={useLoad(AgentWorkspaceApi.quotes, [], 'quotes')}
      loadingLabel={t('quotesLoading')}
      noneTitle={t('agNoQuotes')}
      noneMessage={t('agNoQuotesBody')}
      above={<Button label={t('agNewAssistedSale')} onPress={() => router.push('/agent/sales/new')} />}
      placeholder={t('fltSearchQueue')}
      spec={{
        status: stateOf,
        statusLabel: status,
        dims: [
          {
            key: 'line_code',
            title: t('fltProductLine'),
            get: ({ line_code }) => ({ value: line_code, label: line(line_code) }),
          },
        ],
        date: (quote) => quote.created_at,
        dateTitle: t('fltCreated'),
        // May be null or undefined for a quote without a premium; the row then counts offers
        // instead.
        amount: (quote) => quote.best_premium_minor,
        name: (quote) => quote.customer_name,
      }}
      search={(quote) => [quote.customer_name, quote.line_code, status(stateOf(quote))]}
      row={(quote) => {
        // The check below is for null and undefined, so a premium of 0 is still printed as an
        // amount. Without a premium the row gives the number of offers, and a missing number
        // counts as 0.
        const { id, best_premium_minor: premium, offers } = quote;
        // Used twice: as the row's heading and as a route parameter for the quote's page.
        const title = joined(quote.customer_name, line(quote.line_code));
        return {
          icon: 'signature',
          title,
          subtitle: [
            premium == null ? t('brOffersCount', { count: offers ?? 0 }) : fcfa(premium),
            date(quote.created_at),
          ].join(' · '),
          status: status(stateOf(quote)),
          to: { pathname: '/agent/quotes/[id]', params: { id, title } },
        };
      }}
    />
  );
}
