/*
 * Puts the offers named in the route side by side, first as a table and then as sortable cards.
 * The route carries only ids; the offers themselves come from the shared insurance store, so the
 * screen depends on offers already being there. Table buttons and cards share one selection, hence
 * the same spinner, error and availability test. A successful choice replaces this screen with the
 * proposal.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { compareRows } from '@/core/domain/offerComparison';
import { type OfferSort, sortOffers } from '@/core/domain/offers';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { useInsurance } from '@/core/purchase/useInsurance';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { CompareTable } from '@/features/purchase/offers/CompareTable';
import { OfferCard } from '@/features/purchase/offers/OfferCard';
import { pricesExpired } from '@/features/purchase/offers/offerFilters';
import { bestValueOfferId } from '@/features/purchase/offers/offerValue';
import { QuoteCard } from '@/features/purchase/offers/QuoteCard';
import { useNow } from '@/features/purchase/offers/useNow';
import { useOfferSelection } from '@/features/purchase/offers/useOfferSelection';
import { useOfferSorts } from '@/features/purchase/offers/useOfferSorts';
import { QuoteSteps } from '@/features/purchase/QuoteSteps';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { ActionError } from '@/ui/data/ActionError';
import { EmptyState } from '@/ui/data/EmptyState';
import { useFormatters } from '@/ui/data/useFormatters';
import { SortFilter } from '@/ui/filters/SortFilter';
import { goBack } from '@/ui/goBack';
import { Button } from '@/ui/kit/Button';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

export default function CompareOffers() {
  const { ids = '' } = useLocalSearchParams<{ ids?: string }>();
  const { t, language } = useTranslation();
  const { xaf } = useFormatters();
  const quote = useInsurance((state) => state.quote);
  const product = useInsurance((state) => state.product);
  const offers = useInsurance((state) => state.offers);
  const busy = useInsurance((state) => state.busy);
  // Orders only the cards. The table keeps the order of chosen, because its rows, marks and footer
  // buttons are matched up by column position.
  const [sort, setSort] = useState<OfferSort>('price');
  const sorts = useOfferSorts();
  const markOf = useInsurerMark();
  const now = useNow();
  // In place of this screen: going back from the application leads to the offers.
  const selection = useOfferSelection((id) =>
    router.replace({ pathname: '/proposals/[id]', params: { id } }),
  );

  // The ids arrive joined by commas, as the offers screen sends them: "a,b" becomes a and b.
  // Filtering the store's list keeps the store's order, not that of the link, and an id with no
  // matching offer simply drops out.
  const wanted = ids.split(',');
  const chosen = offers.filter((offer) => wanted.includes(offer.id));
  // Judged among the chosen offers alone, so the mark can fall on a different offer here than on
  // the full list.
  const best = bestValueOfferId(chosen);
  // Tests each offer by itself, so one expired price does not block its neighbours. Without a
  // quote the expiry test is skipped and only busy blocks. The value of now is read at render, so
  // a button can become disabled while the screen is open.
  const mayChoose = (offer: OfferRecord) => !busy && !(quote && pricesExpired(quote, [offer], now));

  // Counts the offers found, not the ids asked for: three ids of which one still matches end up
  // here. The hooks all stand above this return, which keeps their order the same whichever branch
  // is rendered.
  if (chosen.length < 2) {
    return (
      <Screen>
        <BrandHeader title={t('compare')} />
        <QuoteSteps current={2} />
        <EmptyState
          title={t('qtSelectTwoThree')}
          message={t('qtTickCompare')}
          action={t('qtBackToOffers')}
          onPress={() => goBack('/quote/offers')}
        />
      </Screen>
    );
  }

  return (
    <Screen>
      <BrandHeader title={t('cmpPageTitle')} subtitle={t('cmpPageSubtitle')} />
      <QuoteSteps current={2} />
      <Text type="meta" color={colors.neutral600}>
        {t('qtCompareSubtitle', { count: chosen.length })}
      </Text>
      <CompareTable
        rows={compareRows(chosen, language)}
        columns={chosen.length}
        money={xaf}
        marks={chosen.map((offer) => markOf(offer))}
        footer={(column) => {
          // The table knows its columns only by number, so the offer is looked up again by
          // position; a position without an offer gets no button.
          const offer = chosen[column];
          return (
            offer && (
              <Button
                size="small"
                variant="secondary"
                label={t('qtChoose')}
                loading={selection.selecting === offer.id}
                disabled={!mayChoose(offer)}
                onPress={() => void selection.select(offer)}
              />
            )
          );
        }}
      />
      <ActionError error={selection.error} fallback={t('ofSelectFailed')} />
      <Banner icon="info" body={t('qtCompareNote')} />

      {quote && <QuoteCard quote={quote} product={product} />}
      <SortFilter
        value={sort}
        options={sorts}
        count={chosen.length}
        onChange={(value) => setSort(value as OfferSort)}
      />
      {sortOffers(chosen, sort).map((offer) => (
        <OfferCard
          key={offer.id}
          offer={offer}
          all={chosen}
          now={now}
          best={offer.id === best}
          selecting={selection.selecting === offer.id}
          disabled={!mayChoose(offer)}
          onSelect={() => void selection.select(offer)}
        />
      ))}
    </Screen>
  );
}
