/*
 * Lists the person's saved quotes and lets them delete one after a confirmation. The paged list is
 * the only source of the cards: a deletion does not edit it but loads it again, as does each
 * return to the screen. One action serves all cards, and a separate id tells which card it is
 * working on.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { QuotesApi } from '@/core/api/quotes';
import { SavedQuoteCard } from '@/features/purchase/savedQuotes/SavedQuoteCard';
import { savedQuoteList } from '@/features/purchase/savedQuotes/savedQuoteList';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { usePagedList } from '@/ui/data/usePagedList';
import { useReturn } from '@/ui/data/useReturn';
import { ListScreen } from '@/ui/list/ListScreen';

const toProducts = () => router.push('/quote/product');

export default function SavedQuotes() {
  const translator = useTranslation();
  const { t } = translator;
  const quotes = usePagedList(QuotesApi.history, 'quotes');
  // Insurers price and quotes run out without the person's doing.
  useReturn(() => void quotes.reload());
  const removal = useAction();
  // The action itself knows only that something is running. With this id one card shows the
  // deletion while the others are merely disabled.
  const [removing, setRemoving] = useState<string | null>(null);

  const remove = (id: string) =>
    removal.run(
      async () => {
        // Set inside the action and not before it, so a card is not marked as deleting while the
        // person can still say no.
        setRemoving(id);
        // The mark is cleared on failure as well, or the card would seem to be deleting for good.
        // The error still passes through `finally`, so the reload is skipped and the message
        // appears below the list.
        await QuotesApi.discard(id).finally(() => setRemoving(null));
        // Awaited, so the action keeps running until the list is fresh; until then no card is
        // marked any more and all of them stay disabled.
        await quotes.reload();
      },
      { ask: { title: t('qtRemoveQ'), body: t('qtRemoveBody'), confirm: t('quotesDelete'), danger: true } },
    );

  // The help banner needs at least one loaded quote; an empty list has its own invitation to get
  // one.
  return (
    <ListScreen
      {...savedQuoteList(quotes.items, translator)}
      title={t('quotesTitle')}
      subtitle={t('quotesSubtitle')}
      records={quotes}
      render={(quote) => (
        <SavedQuoteCard
          quote={quote}
          isDeleting={removing === quote.id}
          disabled={removal.running && removing !== quote.id}
          onDelete={() => void remove(quote.id)}
        />
      )}
      placeholder={t('quotesSearchPlaceholder')}
      loadingLabel={t('quotesLoading')}
      failedLabel={t('quotesLoadFailed')}
      noneTitle={t('quotesEmpty')}
      noneMessage={t('quotesEmptyBody')}
      noneAction={t('quotesGetQuote')}
      onNone={toProducts}
      emptyTitle={t('quotesNoMatch')}
      emptyMessage={t('quotesEmptyBody')}
      below={<ActionError error={removal.error} fallback={t('actionFailed')} />}
      footer={
        quotes.items.length > 0 ? (
          <Banner
            icon="heart"
            title={t('searchHelpTitle')}
            body={t('quotesHelpBody')}
            onPress={() => router.push('/(customer)/(tabs)/explore')}
          />
        ) : undefined
      }
    />
  );
}
