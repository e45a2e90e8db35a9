/*
 * Shows the current quote's offers, lets the customer filter, sort and compare them, and starts an
 * application from one. Quote, offers and the busy flag live in the shared insurance store, while
 * filters and ticks are local to the screen. Rerating goes through the store and then looks again
 * at what insurers still owe. Choosing an offer pushes its proposal, and comparing passes offer
 * ids to the compare screen.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { ApiError } from '@/core/apiError';
import { num } from '@/core/domain/num';
import { filterOffers, sortOffers } from '@/core/domain/offers';
import type { QuoteRecord } from '@/core/domain/purchaseRecords';
import { awaitsInsurer } from '@/core/domain/quotes';
import { useInsurance } from '@/core/purchase/useInsurance';
import { AwaitedOffers } from '@/features/purchase/offers/AwaitedOffers';
import { toggleCompared } from '@/features/purchase/offers/compareSelection';
import { InsurersCard } from '@/features/purchase/offers/InsurersCard';
import { OfferCard } from '@/features/purchase/offers/OfferCard';
import { OfferFiltersBar } from '@/features/purchase/offers/OfferFiltersBar';
import {
  heldOffers,
  NO_CHOICES,
  NO_LIMITS,
  offerFilters,
  pricesExpired,
  sortOf,
} from '@/features/purchase/offers/offerFilters';
import { bestValueOfferId } from '@/features/purchase/offers/offerValue';
import { QuoteCard } from '@/features/purchase/offers/QuoteCard';
import { useNow } from '@/features/purchase/offers/useNow';
import { useOfferSelection } from '@/features/purchase/offers/useOfferSelection';
import { QuoteSteps } from '@/features/purchase/QuoteSteps';
import { ManualReview } from '@/features/purchase/savedQuotes/ManualReview';
import { useSentToInsurer } from '@/features/purchase/savedQuotes/useSentToInsurer';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { ActionError } from '@/ui/data/ActionError';
import { EmptyState } from '@/ui/data/EmptyState';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

/**
 * The store may hold no quote, so that case is settled here and QuoteOffers can count on having
 * one, for instance for the hook that takes its id.
 */
export default function Offers() {
  const { t } = useTranslation();
  const quote = useInsurance((state) => state.quote);
  if (quote) return <QuoteOffers quote={quote} />;
  return (
    <Screen>
      <BrandHeader title={t('ofTitle')} />
      <QuoteSteps current={2} />
      <EmptyState
        title={t('ofNoQuote')}
        message={t('ofNoQuoteBody')}
        action={t('quotesTitle')}
        onPress={() => router.replace('/quotes')}
      />
    </Screen>
  );
}

/**
 * Sends ids only; the compare screen splits them at the commas and finds the offers in the store
 * again. The order given here does not survive, since that screen follows the store's order.
 */
const compare = (ids: readonly string[]) =>
  router.push({ pathname: '/quote/compare', params: { ids: ids.join(',') } });

/** The server no longer has the offer, or not at this price, whatever this phone's clock says. */
const isOutdated = (error: unknown) => error instanceof ApiError && [404, 422].includes(error.status);

function QuoteOffers({ quote }: { quote: QuoteRecord }) {
  const { t } = useTranslation();
  const offers = useInsurance((state) => state.offers);
  const product = useInsurance((state) => state.product);
  const busy = useInsurance((state) => state.busy);
  const now = useNow();
  const [choices, setChoices] = useState(NO_CHOICES);
  const [limits, setLimits] = useState(NO_LIMITS);
  // May still hold ids from before a rerate. Reads therefore go through picked, and toggling
  // starts from picked too, so the next tick drops the stale ids from the state.
  const [ticked, setTicked] = useState<readonly string[]>([]);
  // New prices are new offers: the old ones can no longer be compared.
  const picked = ticked.filter((id) => offers.some((offer) => offer.id === id));
  // Follows the rerating alone, apart from the error of choosing an offer, so each failure gets
  // its own message.
  const pricing = useAction();
  const selection = useOfferSelection((id) => router.push({ pathname: '/proposals/[id]', params: { id } }));

  // Filtering and sorting affect only what is listed. The best and lowest marks are worked out
  // from the unfiltered offers, so hiding an insurer does not hand its badge to another.
  const shown = sortOffers(filterOffers(offers, offerFilters(choices, limits)), sortOf(choices));
  // Speaks for the quote as a whole and disables every card. The refresh card below also appears
  // when just some offers are no longer held, and then without the expired title.
  const expired = pricesExpired(quote, offers, now);
  const held = heldOffers(offers, now);
  // While there is a choice, an offer that nobody can have any more is not the cheapest.
  const rivals = held.length > 0 ? held : offers;
  // Totals that cannot be read as a number are removed first, because Math.min would treat a null
  // as 0 and no offer would then match the lowest price.
  const totals = rivals.map((offer) => num(offer.total_minor)).filter((total) => total !== null);
  // Equal lowest totals all get the badge. With no totals at all Math.min gives Infinity, which no
  // rival matches, as their totals are then all null.
  const lowest = Math.min(...totals);
  const best = bestValueOfferId(rivals);
  const several = offers.length > 1;
  const isReviewed = awaitsInsurer({ quote, offers });
  const { sent, reload } = useSentToInsurer(quote.id);
  // Null both while nothing is known about sent requests and when no insurer is still waited for.
  // It takes precedence over the manual review card, so the two never show together.
  const awaited = sent && sent.waiting > 0 ? sent : null;

  // The order matters: the quote is priced again first, and only then is the state of the sent
  // requests fetched. If pricing fails, the reload is skipped. The refresh card, both error cards
  // and the card for no offers all use this one function.
  const rerate = () =>
    void pricing.run(async () => {
      await useInsurance.getState().rerateQuote(quote.id);
      await reload();
    });
  // Adds or removes an insurer, judged by whether filtering made the list shorter. From [a, b],
  // toggling a leaves [b], as 1 is less than 2; toggling c leaves both others, so the result is
  // [a, b, c]. No chosen insurer yet counts as an empty list.
  const toggleInsurer = (id: string) => {
    const insurers = choices.prov ?? [];
    const others = insurers.filter((other) => other !== id);
    setChoices({ ...choices, prov: others.length < insurers.length ? others : [...insurers, id] });
  };
  // Resets filters and limits together, since either can hide offers. The sort order is kept, as
  // it hides nothing and sits among the choices only for the filter bar's sake.
  const clearFilters = () => {
    setChoices({ ...NO_CHOICES, sort: choices.sort ?? [] });
    setLimits(NO_LIMITS);
  };

  // Appears from the first tick, but with one offer picked it is disabled and asks for a second,
  // because the compare screen needs at least two. Stale ticks do not count, as it goes by picked.
  const compareBar = picked.length > 0 && (
    <CtaBar>
      <Button
        icon="columns-2"
        label={picked.length === 1 ? t('ofSelectTwo') : t('ofCompareN', { count: picked.length })}
        disabled={picked.length === 1}
        onPress={() => compare(picked)}
      />
    </CtaBar>
  );

  return (
    <Screen footer={compareBar}>
      <BrandHeader title={t('ofTitle')} subtitle={t('ofSubtitle', { count: offers.length })} />
      <QuoteSteps current={2} />
      <QuoteCard quote={quote} product={product} />
      <Banner icon="info" body={t('ofNotice')} />

      {(expired || held.length < offers.length) && (
        <Card>
          {expired && <Text type="cardTitle">{t('ofExpiredTitle')}</Text>}
          <Text color={colors.neutral700}>{t('ofExpiredBody')}</Text>
          <Button icon="refresh-cw" label={t('ofRerate')} loading={busy} onPress={rerate} />
        </Card>
      )}
      {Boolean(pricing.error) && (
        <ErrorCard
          error={pricing.error}
          fallback={t('ofUpdateFailed')}
          retryLabel={t('retry')}
          onRetry={rerate}
        />
      )}
      <ActionError
        error={selection.error}
        fallback={t('ofSelectFailed')}
        retryLabel={t('ofRerate')}
        onRetry={isOutdated(selection.error) ? rerate : undefined}
      />

      <InsurersCard
        offers={offers}
        selected={choices.prov ?? []}
        onToggle={toggleInsurer}
        awaitsMore={awaited !== null}
      />
      {awaited && <AwaitedOffers quoteId={quote.id} sent={awaited} onLook={reload} />}
      {several && (
        <OfferFiltersBar
          {...{ offers, choices, limits }}
          onChoices={setChoices}
          onLimits={setLimits}
          onClear={clearFilters}
        />
      )}
      {shown.length > 1 && (
        <Button
          variant="secondary"
          icon="columns-2"
          label={t('ofCompareAll', { count: shown.length })}
          onPress={() => compare(shown.map(({ id }) => id))}
        />
      )}

      {isReviewed && !awaited && <ManualReview quoteId={quote.id} />}
      {offers.length === 0 && !isReviewed && (
        <Card>
          <Text type="cardTitle">{t('ofNoneTitle')}</Text>
          <Text color={colors.neutral700}>{t('ofNoneBody')}</Text>
          <Button label={t('ofChangeDetails')} onPress={() => router.replace('/quote/risk')} />
          <Button variant="secondary" label={t('ofRetryRating')} loading={busy} onPress={rerate} />
        </Card>
      )}
      {offers.length > 0 && shown.length === 0 && (
        <EmptyState
          title={t('ofNoMatch')}
          message={t('ofNoMatchBody')}
          action={t('ofClearFilters')}
          onPress={clearFilters}
        />
      )}
      {shown.length > 0 && (
        <Text type="meta" color={colors.neutral600}>
          {t('ofShowing', { shown: shown.length, total: offers.length })}
        </Text>
      )}
      {shown.map((offer) => (
        <OfferCard
          key={offer.id}
          offer={offer}
          all={offers}
          now={now}
          best={offer.id === best}
          badge={
            rivals.includes(offer) && num(offer.total_minor) === lowest
              ? { label: t('ofLowest'), tone: 'success' }
              : undefined
          }
          compareSelected={picked.includes(offer.id)}
          onToggleCompare={several ? () => setTicked(toggleCompared(picked, offer.id)) : undefined}
          selecting={selection.selecting === offer.id}
          disabled={busy || expired}
          onSelect={() => void selection.select(offer)}
        />
      ))}
    </Screen>
  );
}
