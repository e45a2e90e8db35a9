/*
 * Presents the quote for renewing one policy and leads on to review or to the other offers.
 * useRenewal loads the data, one offer is picked from it, and that offer feeds the hero, price,
 * comparison and add-on cards. The offer id and add-on codes pass between the renewal screens
 * through RenewalFlow instead of the route, so hold has to run before each push. Toggling add-ons
 * changes local state alone and leaves the total as the offer gives it.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PolicyRecord } from '@/core/api/policies';
import type { Cover } from '@/core/domain/coverage';
import { daysUntil } from '@/core/domain/dates';
import { num } from '@/core/domain/num';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { InfoBox } from '@/features/purchase/application/InfoBox';
import { PriceRow } from '@/features/purchase/application/PriceRow';
import { TotalBand } from '@/features/purchase/application/TotalBand';
import { offerDiscount } from '@/features/purchase/offers/offerDiscount';
import { discountLabel } from '@/features/purchase/renewal/discountLabel';
import { RenewalCosts } from '@/features/purchase/renewal/RenewalCosts';
import { RenewalHero } from '@/features/purchase/renewal/RenewalHero';
import { RenewalPriceNotice } from '@/features/purchase/renewal/RenewalPriceNotice';
import { RenewalScreen } from '@/features/purchase/renewal/RenewalScreen';
import { RenewalFlow, renewalPeriod } from '@/features/purchase/renewal/renewalFlow';
import { optionalAddons, sameCarrierOffer } from '@/features/purchase/renewal/renewalOffers';
import { SameAsBefore } from '@/features/purchase/renewal/SameAsBefore';
import { type Renewal, useRenewal } from '@/features/purchase/renewal/useRenewal';
import { useTranslation } from '@/i18n/useTranslation';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { useFormatters } from '@/ui/data/useFormatters';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Toggle } from '@/ui/kit/Toggle';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

export default function RenewalQuote() {
  const { id } = useLocalSearchParams<{ id: string }>();
  // The key remounts Quote when the route moves to another policy. Without it the add-ons state,
  // which is filled once at mount, would carry over from the policy before.
  return <Quote key={id} id={id} />;
}

function Quote({ id }: { id: string }) {
  const { t, language } = useTranslation();
  const renewal = useRenewal(id);
  const { policy, result, offers, isExpired, hold } = renewal;
  // The initialiser runs once per mount: codes held earlier come back when the screen is opened
  // anew, but later changes to the held copy do not reach this state.
  const [addons, setAddons] = useState(() => RenewalFlow.get(id)?.addons ?? []);
  // Read on each render instead of being kept in state, so an offer held since then is picked up
  // the next time this renders.
  const selectedId = RenewalFlow.get(id)?.selectedOfferId;
  // The held choice wins as long as it is still among the offers. If offer B is held but only A
  // and C are loaded, find gives undefined and the current carrier's offer steps in. That can be
  // missing too, so everything below has to cope with having no offer.
  const offer = offers.find((each) => each.id === selectedId) ?? sameCarrierOffer(offers, policy?.carrier_id);
  const riskFacts = result?.quote.risk_facts;
  const discount = offer && offerDiscount(offer);

  // Holds the id of the offer on screen, even if it came from the carrier fallback: the review
  // screen looks the offer up by the held id and has no fallback of its own.
  const review = () => {
    hold({ addons, selectedOfferId: offer?.id ?? null });
    router.push({ pathname: '/policy/[id]/renewal-review', params: { id } });
  };
  // Passes only the add-ons to hold. Going to compare is not yet a choice, so the offer shown here
  // is not recorded as one.
  const compare = () => {
    hold({ addons });
    router.push({ pathname: '/policy/[id]/renewal-offers', params: { id } });
  };

  // The children are a function that receives the policy record, so the cards need no null checks
  // for it. Without an offer just the hero and the price notice remain, and the footer has no
  // button. The compare row leaves out the offer already shown: 4 offers read as 3 others.
  return (
    <RenewalScreen
      renewal={renewal}
      step={1}
      title={t('rqTitle')}
      subtitle={t('rqSubtitle')}
      footer={
        offer && (
          <Button icon="arrow-right" label={t('rqContinueReview')} disabled={isExpired} onPress={review} />
        )
      }
    >
      {(record) => (
        <>
          <Hero policy={record} offer={offer} renewal={renewal} />
          <RenewalPriceNotice renewal={renewal} offer={offer} />
          {offer && (
            <>
              <Price policy={record} offer={offer} renewal={renewal} />
              <Card>
                <SectionHeading title={t('rqContinueGet')} />
                <SameAsBefore policy={record} offer={offer} riskFacts={riskFacts} />
              </Card>
              <Addons covers={optionalAddons(offer, language)} chosen={addons} onChange={setAddons} />
              {discount && (
                <InfoBox tint="green" title={t('rqBonusTitle')}>
                  <Text>{t('rqBonusBody', { label: discountLabel(discount, t) })}</Text>
                </InfoBox>
              )}
              <RecordRow
                card
                icon="scale"
                tint="blue"
                title={t('rqCompareOthers')}
                subtitle={t('rqCompareOthersSub', { count: Math.max(0, offers.length - 1) })}
                onPress={compare}
              />
            </>
          )}
        </>
      )}
    </RenewalScreen>
  );
}

interface PartProps {
  policy: PolicyRecord;
  renewal: Renewal;
}

/**
 * Takes a null offer, unlike Price, because the hero is drawn before there is an offer and when
 * none is found.
 */
function Hero({ policy, offer, renewal }: PartProps & { offer: OfferRecord | null }) {
  const { t } = useTranslation();
  const { date } = useFormatters();
  return (
    <RenewalHero
      policy={policy}
      offer={offer}
      riskFacts={renewal.result?.quote.risk_facts}
      meta={[
        { icon: 'calendar', label: t('rnCurrentExpiry'), value: date(policy.coverage_ends_at) },
        { icon: 'clock', label: t('rnStatus'), value: t('rnDueChip'), tone: 'warning' },
      ]}
    />
  );
}

/**
 * The total comes straight from the offer's total_minor. The chosen add-ons are not passed in, so
 * they cannot alter it here.
 */
function Price({ policy, offer, renewal }: PartProps & { offer: OfferRecord }) {
  const { t } = useTranslation();
  const { xaf, date, range } = useFormatters();
  const expiry = renewal.result?.quote.expires_at;
  // Null means there is no usable quote expiry. The last row then falls back to the offer's own
  // valid_until and shows no count of days.
  const days = daysUntil(expiry);
  // May be empty when no new period can be worked out from the end of cover; the row then shows a
  // dash and drops the twelve-month line.
  const period = renewalPeriod(policy.coverage_ends_at);
  // Starts with a space because it is glued to the date below. 3 days gives the text for 3, -2 is
  // raised to 0, and null adds nothing.
  const left = days === null ? '' : ` ${t('rqDaysLeft', { count: Math.max(0, days) })}`;
  return (
    <Card>
      <SectionHeading title={t('rqYourQuote')} />
      <PriceRow
        strong
        label={t('rnNewPeriod')}
        value={period ? range(period.start, period.end) : '—'}
        sub={period ? t('rnTwelveMonths') : undefined}
      />
      <RenewalCosts offer={offer} />
      <TotalBand label={t('rqTotal')} value={xaf(num(offer.total_minor))} />
      <PriceRow
        strong
        label={t('rqValidUntil')}
        value={date(days === null ? offer.valid_until : expiry) + left}
      />
    </Card>
  );
}

/**
 * onChange gets the whole new list of codes, not the one that was toggled. The arrays are
 * readonly, so a change is made by handing over a new array.
 */
interface AddonsProps {
  covers: readonly Cover[];
  chosen: readonly string[];
  onChange: (codes: readonly string[]) => void;
}

/** A list to ask the insurer for: nothing is sent, and the total does not move. */
function Addons({ covers, chosen, onChange }: AddonsProps) {
  const { t } = useTranslation();
  const { xaf } = useFormatters();
  // Has to stay below the hooks, which must run in the same order on every render.
  if (covers.length === 0) return null;
  // A null limit and a missing or zero premium both read as available, while a limit of 0 is still
  // formatted as an amount.
  return (
    <Card>
      <SectionHeading title={t('rqAddons')} />
      <Text type="meta" color={colors.neutral600}>
        {t('rqAddonsHint')}
      </Text>
      {covers.map(({ code, name, limitMinor, premiumMinor }) => {
        // With A and B chosen, switching A off passes on [B] and switching C on passes on [A, B,
        // C]. A chosen code that this offer lacks gets no row but stays in the list.
        const isOn = chosen.includes(code);
        return (
          <View key={code} style={[styles.addon, isOn && styles.chosen]}>
            <View style={styles.words}>
              <Text type="label">{name}</Text>
              <Text type="meta" color={colors.neutral600}>
                {limitMinor === null ? t('offerAvailable') : t('offerLimit', { amount: xaf(limitMinor) })}
              </Text>
            </View>
            <Text type="meta">{premiumMinor ? xaf(premiumMinor) : t('offerAvailable')}</Text>
            <Toggle
              label={name}
              on={isOn}
              onChange={() => onChange(isOn ? chosen.filter((each) => each !== code) : [...chosen, code])}
            />
          </View>
        );
      })}
      <View style={styles.note}>
        <Icon name="info" size={18} color={colors.blue600} />
        <Text type="meta" color={colors.neutral600} style={styles.words}>
          {t('rqAddonsNote')}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  addon: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    padding: space.x3,
    borderRadius: radius.control,
    borderWidth: 1,
    borderColor: colors.neutral200,
  },
  chosen: { borderColor: colors.blue600, backgroundColor: colors.blue50 },
  words: { flex: 1 },
  note: { flexDirection: 'row', gap: space.x2 },
});
