/*
 * Takes a renewal from the chosen offer to payment. The offer is found among the loaded ones by
 * the id held in RenewalFlow; if it is not there, the screen just points to the list of offers.
 * Paying checks the form, hands the quote result, offer and payer details to payRenewal, and
 * follows the step that comes back. Requested add-ons are listed for the user but are not part of
 * what payRenewal receives.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PolicyRecord } from '@/core/api/policies';
import { num } from '@/core/domain/num';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { InfoBox } from '@/features/purchase/application/InfoBox';
import { TotalBand } from '@/features/purchase/application/TotalBand';
import { Declarations } from '@/features/purchase/payment/Declarations';
import { PayerFields } from '@/features/purchase/payment/PayerFields';
import { PaymentError } from '@/features/purchase/payment/PaymentError';
import { usePayForm } from '@/features/purchase/payment/usePayForm';
import { usePaying } from '@/features/purchase/payment/usePaying';
import { payRenewal, type RenewalStep } from '@/features/purchase/renewal/payRenewal';
import { RenewalCosts } from '@/features/purchase/renewal/RenewalCosts';
import { RenewalHero } from '@/features/purchase/renewal/RenewalHero';
import { RenewalPriceNotice } from '@/features/purchase/renewal/RenewalPriceNotice';
import { RenewalScreen } from '@/features/purchase/renewal/RenewalScreen';
import { RenewalFlow, renewalPeriod } from '@/features/purchase/renewal/renewalFlow';
import { optionalAddons } from '@/features/purchase/renewal/renewalOffers';
import { type Renewal, useRenewal } from '@/features/purchase/renewal/useRenewal';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { useFormatters } from '@/ui/data/useFormatters';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { InSight } from '@/ui/kit/InSight';
import { StatusChip } from '@/ui/kit/StatusChip';
import { SubmitButton } from '@/ui/kit/SubmitButton';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function RenewalReview() {
  const { id } = useLocalSearchParams<{ id: string }>();
  // A new policy id gives a fresh payer form and clears the banner state, so nothing entered for
  // one policy shows under another.
  return <Review key={id} id={id} />;
}

function Review({ id }: { id: string }) {
  const { t } = useTranslation();
  const { xaf } = useFormatters();
  const renewal = useRenewal(id);
  const { result, offers } = renewal;
  const selectedId = RenewalFlow.get(id)?.selectedOfferId;
  // Unlike the quote screen this has no carrier fallback: what is paid here must be the offer that
  // was held. An unknown id leaves it undefined, and once the result is loaded the no-offer card
  // appears.
  const offer = offers.find((each) => each.id === selectedId);

  // Hooks must run on every render, so this is called before the offer is loaded as well; num is
  // then given undefined.
  const form = usePayForm(num(offer?.total_minor));
  // Set when paying led to the application instead. That screen is pushed on top of this one, so
  // the banner is waiting when the user comes back.
  const [needsMore, setNeedsMore] = useState(false);
  // isHeld locks the fields and the change-offer button and shows the pay button as loading.
  // isAsked takes the pay button away altogether.
  const { isHeld, error, isAsked, run } = usePaying();

  // Also serves as the retry of PaymentError, so each new attempt validates again and uses the
  // network and phone as they stand at that moment. The form is checked last, once there is an
  // offer and a result to pay for.
  const pay = () => {
    if (!offer || !result || !form.isValid()) return;
    // Removes the banner of an earlier attempt before the new one starts.
    setNeedsMore(false);
    // An empty result leaves the user on this screen; only a returned step moves on.
    void run(() => payRenewal({ result, offer, provider: form.network, phone: form.phone }), {
      after: (next) => next && goOn(next),
    });
  };
  // The application route names its parameter id, whereas the other steps expect proposalId, so
  // the two cases build their params apart.
  const goOn = ({ screen, proposalId }: RenewalStep) => {
    // The only step that is pushed. The others replace this screen, so going back from them does
    // not reopen the payment form.
    if (screen === '/proposals/[id]') {
      setNeedsMore(true);
      return router.push({ pathname: screen, params: { id: proposalId } });
    }
    // The held offer and add-ons are dropped only at confirmation. Any other step leaves them, and
    // this screen needs the held id to find its offer again.
    if (screen === '/confirmation') RenewalFlow.clear();
    return router.replace({ pathname: screen, params: { proposalId } });
  };
  // Replaces, since a review without an offer is of no use to go back to. The footer button pushes
  // instead, so there the user can return to the offer under review.
  const compare = () => router.replace({ pathname: '/policy/[id]/renewal-offers', params: { id } });

  // The price notice shows with an offer or while there is no result. A result without a matching
  // offer shows the card leading to the comparison in its place, and the footer stays empty.
  return (
    <RenewalScreen
      renewal={renewal}
      step={2}
      title={t('rrTitle')}
      subtitle={t('rrSubtitle')}
      footer={
        offer && (
          <>
            {!isAsked && (
              <SubmitButton
                icon="arrow-right"
                label={t('rrPay', { amount: xaf(num(offer.total_minor)) })}
                loading={isHeld}
                onPress={pay}
              />
            )}
            <Button
              variant="tertiary"
              label={t('rrChangeOffer')}
              disabled={isHeld}
              onPress={() => router.push({ pathname: '/policy/[id]/renewal-offers', params: { id } })}
            />
          </>
        )
      }
    >
      {(policy) => (
        <>
          {(offer || !result) && <RenewalPriceNotice renewal={renewal} offer={offer} />}
          {result && !offer && (
            <Card>
              <Text>{t('rrNoOffer')}</Text>
              <Button label={t('rnOptCompare')} onPress={compare} />
            </Card>
          )}
          {offer && (
            <>
              <Summary policy={policy} offer={offer} renewal={renewal} />
              <Breakdown offer={offer} addons={RenewalFlow.get(id)?.addons ?? []} />
              <PayerFields form={form} disabled={isHeld} />
              <Declarations form={form} details={t('rrConsentDetails')} disabled={isHeld} />
              {needsMore && <Banner icon="circle-check" body={t('rrNeedsApplication')} />}
              {Boolean(error) && (
                <InSight>
                  <PaymentError error={error} fallback={t('coPayFailed')} onRetry={pay} />
                </InSight>
              )}
              <Banner icon="shield-check" tint="gold" body={t('rrActivationNote')} />
            </>
          )}
        </>
      )}
    </RenewalScreen>
  );
}

function Summary(props: { policy: PolicyRecord; offer: OfferRecord; renewal: Renewal }) {
  const { policy, offer, renewal } = props;
  const { t } = useTranslation();
  const { range } = useFormatters();
  // Without a period the box shows a general text in place of the dates and leaves out the smaller
  // line below it.
  const period = renewalPeriod(policy.coverage_ends_at);
  return (
    <Card>
      <SectionHeading
        title={t('rrPolicySummary')}
        right={<StatusChip label={t('rrReady')} tone="success" />}
      />
      <RenewalHero policy={policy} offer={offer} riskFacts={renewal.result?.quote.risk_facts} />
      <InfoBox title={t('rnNewPeriod')}>
        <Text>{period ? range(period.start, period.end) : t('sumTwelveMonths')}</Text>
        {period && (
          <Text type="meta" color={colors.neutral600}>
            {t('rnTwelveMonths')}
          </Text>
        )}
      </InfoBox>
    </Card>
  );
}

/**
 * The total is the same total_minor that the pay button shows; add-on premiums are listed below it
 * and not added in.
 */
function Breakdown({ offer, addons }: { offer: OfferRecord; addons: readonly string[] }) {
  const { t, language } = useTranslation();
  const { xaf } = useFormatters();
  // Starts from the offer's own optional covers, so codes held from another offer drop out. With A
  // and X held and an offer that has A and B, only A is listed. A missing or zero premium leaves
  // just the name.
  const requested = optionalAddons(offer, language).filter(({ code }) => addons.includes(code));
  return (
    <Card>
      <SectionHeading title={t('rrPriceBreakdown')} />
      <InfoBox tint="neutral">
        <RenewalCosts offer={offer} />
      </InfoBox>
      <TotalBand label={t('rrTotalDue')} value={xaf(num(offer.total_minor))} />
      {requested.length > 0 && (
        <View style={styles.addons}>
          <Text type="label">{t('rrAddonsRequested')}</Text>
          {requested.map(({ code, name, premiumMinor }) => (
            <Text key={code}>{`• ${name}${premiumMinor ? ` · ${xaf(premiumMinor)}` : ''}`}</Text>
          ))}
          <Text type="meta" color={colors.neutral600}>
            {t('rqAddonsNote')}
          </Text>
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ addons: { gap: space.x1 } });
