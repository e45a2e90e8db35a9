/*
 * Lists the offers for a renewal, to be sorted, opened, picked and taken on to the review. The
 * picked offer is kept as an id, both in local state and in the renewal flow, so that a choice
 * made earlier is selected again on return. The offer itself is looked up among the present ones
 * on each render, and the button, the notice and the cards follow from that lookup. Sorting
 * changes only the order, not the pick or the best value.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import type { PolicyRecord } from '@/core/api/policies';
import { daysUntil } from '@/core/domain/dates';
import { num } from '@/core/domain/num';
import { carrierKey } from '@/core/domain/offers';
import type { OfferRecord, RiskFacts } from '@/core/domain/purchaseRecords';
import { insuredObjectLabel } from '@/features/purchase/insuredObject';
import { bestValueOfferId } from '@/features/purchase/offers/offerValue';
import { RenewalHero } from '@/features/purchase/renewal/RenewalHero';
import { RenewalOfferCard } from '@/features/purchase/renewal/RenewalOfferCard';
import { RenewalPriceNotice } from '@/features/purchase/renewal/RenewalPriceNotice';
import { RenewalScreen } from '@/features/purchase/renewal/RenewalScreen';
import { RenewalFlow, renewalPeriod } from '@/features/purchase/renewal/renewalFlow';
import { type RenewalSort, sortRenewalOffers } from '@/features/purchase/renewal/renewalOffers';
import { useRenewal } from '@/features/purchase/renewal/useRenewal';
import { useTranslation } from '@/i18n/useTranslation';
import { useFormatters } from '@/ui/data/useFormatters';
import { SortFilter } from '@/ui/filters/SortFilter';
import { Button } from '@/ui/kit/Button';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function RenewalOffers() {
  const { id } = useLocalSearchParams<{ id: string }>();
  // The stored choice is read once at mounting, so another policy must mount a new list to get its
  // own.
  return <Offers key={id} id={id} />;
}

function Offers({ id }: { id: string }) {
  const { t } = useTranslation();
  const renewal = useRenewal(id);
  const { result, offers, hold } = renewal;
  const [sort, setSort] = useState<RenewalSort>('price');
  // Passed as a function so that the flow is read on the first render only. Later picks live in
  // this state and reach the flow when the person goes on.
  const [pickedId, setPickedId] = useState(() => RenewalFlow.get(id)?.selectedOfferId);
  // A single id, so opening one card closes the one that was open.
  const [expandedId, setExpandedId] = useState<string | null>(null);
  // A stored id may no longer be among the offers. The lookup then gives undefined, which disables
  // the button, so an offer that is gone cannot be taken further.
  const picked = offers.find((offer) => offer.id === pickedId);
  const best = bestValueOfferId(offers);

  // Takes the offer as an argument because a card can call it without having been picked first;
  // hence the pick is set here too. The choice is stored before the move, so that the next screen
  // can already find it.
  const goOn = (offer: OfferRecord) => {
    setPickedId(offer.id);
    hold({ selectedOfferId: offer.id });
    router.push({ pathname: '/policy/[id]/renewal-review', params: { id } });
  };

  // Two actions on a card differ: picking only marks it, while selecting also stores it and goes
  // on. The picked mark compares objects, not ids, so the sorting has to hand back the same
  // objects and not copies. The mark for the present insurer first checks that the policy names
  // one; otherwise a missing id on both sides could count as a match. Toggling an open card sets
  // null and closes it.
  return (
    <RenewalScreen
      renewal={renewal}
      step={1}
      title={t('roTitle')}
      subtitle={t('roSubtitle')}
      footer={
        offers.length > 0 && (
          <Button
            icon="arrow-right"
            label={t('roContinue')}
            disabled={!picked}
            onPress={() => picked && goOn(picked)}
          />
        )
      }
    >
      {(policy) => (
        <>
          <PresentCover policy={policy} riskFacts={result?.quote.risk_facts} />
          <RenewalPriceNotice renewal={renewal} offer={picked} />
          {offers.length > 0 && (
            <>
              <SortFilter
                value={sort}
                options={[
                  { value: 'price', label: t('roSortPrice'), icon: 'tag' },
                  { value: 'same_cover', label: t('roSortSame'), icon: 'shield' },
                  { value: 'best_value', label: t('roSortValue'), icon: 'star' },
                ]}
                onChange={(value) => setSort(value as RenewalSort)}
                count={offers.length}
              />
              <View role="radiogroup" style={{ gap: space.x4 }}>
                {sortRenewalOffers(offers, sort, policy.carrier_id).map((offer) => (
                  <RenewalOfferCard
                    key={offer.id}
                    offer={offer}
                    all={offers}
                    picked={offer === picked}
                    expanded={offer.id === expandedId}
                    current={Boolean(policy.carrier_id) && carrierKey(offer) === policy.carrier_id}
                    best={offer.id === best}
                    period={renewalPeriod(policy.coverage_ends_at)}
                    onToggle={() => setExpandedId(offer.id === expandedId ? null : offer.id)}
                    onSelect={() => goOn(offer)}
                    onPick={() => setPickedId(offer.id)}
                  />
                ))}
              </View>
            </>
          )}
        </>
      )}
    </RenewalScreen>
  );
}

/** What the offers are compared with. */
function PresentCover({ policy, riskFacts }: { policy: PolicyRecord; riskFacts?: RiskFacts | null }) {
  const { t } = useTranslation();
  const { xaf, date } = useFormatters();
  // When the insured object has a label, that becomes the title and the product name moves to the
  // line below. Without one the card gets no title and no extra line.
  const insured = insuredObjectLabel(policy, riskFacts);
  const days = daysUntil(policy.coverage_ends_at);
  // The total from the policy's terms comes first and the plain premium is the fallback. Since
  // only a missing number passes on, a total of 0 would be kept. If both are missing the row shows
  // a dash.
  const premium = num(policy.terms_snapshot?.total_minor) ?? num(policy.premium_minor);
  // The chip follows the days left: -2 gives the expired status, 5 gives the countdown with 5, and
  // 0 still counts as running. When the days are unknown there is no chip.
  return (
    <RenewalHero
      policy={policy}
      riskFacts={riskFacts}
      title={insured ?? undefined}
      lines={insured ? [policy.product_name] : []}
      chip={
        days !== null &&
        (days < 0 ? (
          <StatusChip label={t('policyStatus_EXPIRED')} />
        ) : (
          <View>
            <Text type="meta" color={colors.neutral600}>
              {t('roExpiresIn')}
            </Text>
            <Text type="label" color={colors.dangerText}>
              {t('rnDays', { count: days })}
            </Text>
          </View>
        ))
      }
      meta={[
        { icon: 'calendar', label: t('rnCurrentExpiry'), value: date(policy.coverage_ends_at) },
        { icon: 'wallet', label: t('roCurrentPremium'), value: premium === null ? '—' : xaf(premium) },
      ]}
    />
  );
}
