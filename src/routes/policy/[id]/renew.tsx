/*
 * Opens a renewal and lets the person choose between the same cover, a comparison of offers and a
 * change of details. The renewal hook supplies the policy, the price result and the offers, and
 * the parts of the screen read from that one object. The main button has several roles: it leaves
 * for the service page, asks for the price again after a failure, or stores the choice and goes
 * on. The first way needs a price only if it is not the change of details, so that one stays open
 * while prices are missing.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';
import type { PolicyRecord } from '@/core/api/policies';
import { daysUntil } from '@/core/domain/dates';
import { num } from '@/core/domain/num';
import { SameCover } from '@/core/purchase/sameCover';
import { InfoBox } from '@/features/purchase/application/InfoBox';
import { offerDiscount } from '@/features/purchase/offers/offerDiscount';
import { paidFor } from '@/features/purchase/payment/samePurchase';
import { UnderWayBanner } from '@/features/purchase/payment/UnderWayBanner';
import { DueChip } from '@/features/purchase/renewal/DueChip';
import { discountLabel } from '@/features/purchase/renewal/discountLabel';
import { RenewalHero } from '@/features/purchase/renewal/RenewalHero';
import { RenewalPriceNotice } from '@/features/purchase/renewal/RenewalPriceNotice';
import { RenewalScreen } from '@/features/purchase/renewal/RenewalScreen';
import { renewalPeriod } from '@/features/purchase/renewal/renewalFlow';
import { sameCarrierOffer } from '@/features/purchase/renewal/renewalOffers';
import { SameAsBefore } from '@/features/purchase/renewal/SameAsBefore';
import { type Renewal, useRenewal } from '@/features/purchase/renewal/useRenewal';
import { useRenewalIdentity } from '@/features/purchase/renewal/useRenewalIdentity';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { DetailRow } from '@/ui/brand/DetailRow';
import { RadioCard } from '@/ui/brand/RadioCard';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { useFormatters } from '@/ui/data/useFormatters';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * The constant assertion keeps the exact strings, from which the type of a choice is derived and
 * which the translator takes as keys. A new entry also gets a radio card, but needs its own branch
 * in the button's handler, or it would be treated as the same cover.
 */
const CHOICES = [
  { way: 'same', icon: 'refresh-cw', title: 'rnOptSame', subtitle: 'rnOptSameSub' },
  { way: 'compare', icon: 'scale', title: 'rnOptCompare', subtitle: 'rnOptCompareSub' },
  { way: 'update', icon: 'pencil', title: 'rnOptUpdate', subtitle: 'rnOptUpdateSub' },
] as const;
type Way = (typeof CHOICES)[number]['way'];

export default function Renew() {
  const { id } = useLocalSearchParams<{ id: string }>();
  // With the key, another policy starts with the first choice selected again and does not inherit
  // the state of the last one.
  return <Start key={id} id={id} />;
}

function Start({ id }: { id: string }) {
  const { t } = useTranslation();
  const renewal = useRenewal(id, { renews: true });
  const [way, setWay] = useState<Way>('same');
  const { policy, policyState, result, offers, busy, error, prepare, hold } = renewal;
  // Looks for a purchase of this same cover that is already going on. Until the policy is there,
  // there is nothing to look for, and the dependency runs the search again when it arrives. A
  // failed search gives null, so the banner is missing but the renewal goes on.
  const { data: underWay } = useLoad(
    async () => policy && paidFor(await SameCover.ofTerm(policy)).catch(() => null),
    [policy],
    'payments',
  );

  // The order of the checks matters. Changing the details comes first because it needs no price;
  // the check for a result must come before the two ways that use the offers.
  const goOn = () => {
    if (way === 'update') return router.push({ pathname: '/policy/[id]/service', params: { id } });
    // The button is enabled without a result only after a failure, so a tap that gets here is the
    // retry. It stays on the screen, and another tap goes on once the price has come.
    if (!result) return void prepare();
    if (way === 'compare') {
      // No offer is named here, because the person picks one in the list that follows.
      hold({});
      return router.push({ pathname: '/policy/[id]/renewal-offers', params: { id } });
    }
    // Stores the offer of the present insurer before moving on. If that insurer made none, an
    // explicit null is stored, and the next screen opens all the same.
    hold({ selectedOfferId: sameCarrierOffer(offers, policy?.carrier_id)?.id ?? null });
    return router.push({ pathname: '/policy/[id]/renewal-quote', params: { id } });
  };
  // With the same cover and no result, this is true and the button is disabled. When an error is
  // also present, the next line is true as well, which enables the button and gives it the retry
  // label. With the change of details both are false, whatever the price does.
  const needsPrice = way !== 'update' && !result;
  const hasFailed = needsPrice && Boolean(error);

  // The button shows no loading state for the change of details, since a price still on its way
  // does not concern it. In the list of choices the entry's way is renamed, because under its own
  // name it would hide the selected one and every card would look selected.
  return (
    <RenewalScreen
      renewal={renewal}
      step={0}
      title={t('rnTitle')}
      subtitle={
        policyState === 'ready' ? t('rnSubtitle') : policy?.policy_number || t('renewSubtitleFallback')
      }
      footer={
        <Button
          icon={hasFailed ? 'refresh-cw' : 'arrow-right'}
          label={t(hasFailed ? 'rnRetryQuote' : 'rnContinue')}
          loading={busy && way !== 'update'}
          disabled={needsPrice && !hasFailed}
          onPress={goOn}
        />
      }
    >
      {(record) => (
        <>
          {underWay && !underWay.isIssued && <UnderWayBanner {...underWay} />}
          <Overview renewal={renewal} policy={record} />
          <Card>
            <SectionHeading title={t('rnOptions')} />
            <View role="radiogroup" style={{ gap: space.x3 }}>
              {CHOICES.map(({ way: each, icon, title, subtitle }) => (
                <RadioCard
                  key={each}
                  icon={icon}
                  title={t(title)}
                  subtitle={t(subtitle)}
                  selected={way === each}
                  onPress={() => setWay(each)}
                />
              ))}
            </View>
          </Card>
          <LapseWarning policy={record} renewal={renewal} />
        </>
      )}
    </RenewalScreen>
  );
}

/**
 * The policy is passed beside the renewal because the one inside may still be missing, while the
 * screen's render function receives one that is loaded.
 */
interface PartProps {
  renewal: Renewal;
  policy: PolicyRecord;
}

/**
 * Sums up what a renewal with the present insurer would look like. It is not told which choice is
 * selected, so its figures stay the same when the person taps another one.
 */
function Overview({ renewal, policy }: PartProps) {
  const { t } = useTranslation();
  const { xaf, date, range } = useFormatters();
  const { result, offers, busy } = renewal;
  // Undefined until there is a price result, so the identity below must first be worked out from
  // the policy alone.
  const riskFacts = result?.quote.risk_facts;
  const offer = sameCarrierOffer(offers, policy.carrier_id);
  const identity = useRenewalIdentity(policy, offer, riskFacts);
  // Derived from the end of the present cover, not from today. When no period results, the row is
  // left without a value.
  const period = renewalPeriod(policy.coverage_ends_at);
  // Taken from the offer, so without one from the present insurer the row for the bonus does not
  // appear.
  const discount = offer && offerDiscount(offer);
  // Null when the end date gives no number of days, which shows as a dash. The sign picks the
  // wording and the count is made positive: -3 reads as expired with 3, 5 as due in 5, and 0 still
  // counts as due.
  const days = daysUntil(policy.coverage_ends_at);
  // Stands in for the premium when the insurer has no offer: pending while the price is being
  // fetched, unavailable afterwards.
  const unknownPrice = t(busy ? 'rnPremiumPending' : 'rnPremiumUnavailable');

  // The premium row depends on the offer alone, so an offer already present keeps its amount even
  // while prices are fetched again.
  return (
    <>
      <RenewalHero
        policy={policy}
        offer={offer}
        riskFacts={riskFacts}
        chip={<DueChip />}
        meta={[
          { icon: 'calendar', label: t('rnCurrentExpiry'), value: date(policy.coverage_ends_at) },
          {
            icon: 'clock',
            label: t('rnDueIn'),
            tone: 'danger',
            value: days === null ? '—' : t(days < 0 ? 'rnExpiredDays' : 'rnDays', { count: Math.abs(days) }),
          },
        ]}
      />
      <Card>
        <SectionHeading title={t('rnOverview')} />
        <DetailRow icon="shield-check" label={t('rnCoverType')} value={identity.title} />
        <DetailRow
          icon={identity.icon}
          label={t(identity.isMotor ? 'rnVehicle' : 'rnInsuredObject')}
          value={identity.vehicle}
        />
        <DetailRow
          icon="calendar-range"
          label={t('rnNewPeriod')}
          valueNode={
            period && (
              <View style={{ flexShrink: 1 }}>
                <Text style={{ textAlign: 'right' }}>{range(period.start, period.end)}</Text>
                <Text type="meta" color={colors.neutral600} style={{ textAlign: 'right' }}>
                  {t('rnTwelveMonths')}
                </Text>
              </View>
            )
          }
        />
        <DetailRow
          strong
          icon="wallet"
          label={t('rnEstimatedPremium')}
          value={offer ? xaf(num(offer.total_minor)) : unknownPrice}
        />
        {discount && (
          <DetailRow
            icon="badge-check"
            label={t('rnNoClaimBonus')}
            valueNode={
              <Text color={colors.successText} style={{ flexShrink: 1, textAlign: 'right' }}>
                {t('rnDiscountApplied', { label: discountLabel(discount, t) })}
              </Text>
            }
          />
        )}
        <InfoBox title={t('rnSameTitle')}>
          <SameAsBefore policy={policy} offer={offer} riskFacts={riskFacts} />
        </InfoBox>
      </Card>
      <RenewalPriceNotice quiet renewal={renewal} />
    </>
  );
}

/**
 * Warns about letting the cover run out. It finds the same offer as the overview, but only to
 * learn whether a vehicle is insured, which decides between the specific and the general wording.
 */
function LapseWarning({ renewal, policy }: PartProps) {
  const { t } = useTranslation();
  const offer = sameCarrierOffer(renewal.offers, policy.carrier_id);
  const { isMotor } = useRenewalIdentity(policy, offer);
  return (
    <Banner
      icon="triangle-alert"
      tint="gold"
      body={t(isMotor ? 'rnLapseWarning' : 'rnLapseWarningGeneric')}
    />
  );
}
