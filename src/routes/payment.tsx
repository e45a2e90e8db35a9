/*
 * Follows a payment that has been started until it is paid, fails or is left for later.
 * usePaymentCheck reports the state and calls back when the payment is paid or when there is none,
 * and the page moves on to the confirmation or back to checkout. The steps, the buttons and the
 * status card follow the same done and failed values. Beneath them stand what is being bought,
 * taken from the insurance store or loaded afresh, and the phone that pays. The moves along the
 * purchase replace this page, so going back does not land on it again.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { InsuranceApi } from '@/core/api/insurance';
import { num } from '@/core/domain/num';
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { networkName } from '@/core/domain/receipts';
import { localized } from '@/core/domain/text';
import { isApproved } from '@/core/purchase/moneyOf';
import { useInsurance } from '@/core/purchase/useInsurance';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { proposalOffer } from '@/features/purchase/application/proposalOffer';
import { riskVehicleLabel } from '@/features/purchase/insuredObject';
import { belongsToQuote } from '@/features/purchase/payment/belongsToQuote';
import { NetworkTiles } from '@/features/purchase/payment/NetworkTiles';
import { PaymentError } from '@/features/purchase/payment/PaymentError';
import { PaymentMethodHeading } from '@/features/purchase/payment/PaymentMethodHeading';
import { PaymentStatus } from '@/features/purchase/payment/PaymentStatus';
import { usePaymentCheck } from '@/features/purchase/payment/usePaymentCheck';
import { RenewalFlow } from '@/features/purchase/renewal/renewalFlow';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandArt } from '@/ui/art/BrandArt';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { HeroCard } from '@/ui/brand/HeroCard';
import { StepIndicator } from '@/ui/brand/StepIndicator';
import { useFormatters } from '@/ui/data/useFormatters';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

export default function Payment() {
  const params = useLocalSearchParams<{
    proposalId?: string;
    /** Opened from the question whether it is for the same, to come back to it. */
    asked?: string;
  }>();
  const isAsked = params.asked === '1';
  const { t } = useTranslation();

  // A function, so the store is read at the moment of use and not when the page was drawn; the
  // payment may have arrived in between. The route's id comes first, then the payment's, then an
  // empty string. An empty id in the route is passed over as well.
  const applicationId = () => params.proposalId || useInsurance.getState().payment?.proposal_id || '';
  // Used for trying again, for trying another way, and when the check finds no payment.
  const toCheckout = () => router.replace({ pathname: '/checkout', params: { proposalId: applicationId() } });
  const { payment, besides, done, failed, checking, error, check, isLongWait } = usePaymentCheck({
    proposalId: params.proposalId,
    // Opened with asked, the payment leaves the renewal flow as it is.
    onPaid: () => {
      // A renewal that is paid must not be offered for payment again.
      if (!isAsked) RenewalFlow.clear();
      // The spread comes first so that the id worked out here overrides the one in the route,
      // which may be missing. The asked parameter travels on with it.
      router.replace({ pathname: '/confirmation', params: { ...params, proposalId: applicationId() } });
    },
    onNone: toCheckout,
  });
  // Leaving does not cancel anything here; it just goes to the application, or to the list of
  // policies when no id is known.
  const leave = () => {
    const id = applicationId();
    if (id) router.replace({ pathname: '/proposals/[id]', params: { id } });
    else router.replace('/(customer)/(tabs)/policies');
  };

  // The indicator counts from 0 and the subtitle from 1. While waiting they get 1 and 2, both
  // meaning the payment step of four; once done they get 2 and 3, the confirmation step.
  const steps = [t('ppStepReview'), t('ppStepPayment'), t('ppStepConfirmation'), t('ppStepIssued')];
  // Names the network in the activation note, with a general word until the payment is known.
  const provider = payment ? networkName(payment.provider) : t('coNetwork');

  // A failed payment turns the main button from checking into trying again. Trying another way is
  // offered beside it while the payment is neither failed, done nor approved, since after approval
  // a second payment could charge twice. Checking later stays available throughout.
  return (
    <Screen
      footer={
        <CtaBar>
          {failed ? (
            <Button icon="refresh-cw" label={t('payTryAgain')} onPress={toCheckout} />
          ) : (
            <Button icon="arrow-right" label={t('ppCompleted')} loading={checking} onPress={check} />
          )}
          <View style={styles.others}>
            {!failed && !done && !isApproved(payment) && (
              <Button
                variant="tertiary"
                label={t('ppTryAnother')}
                onPress={toCheckout}
                style={styles.other}
              />
            )}
            <Button variant="tertiary" label={t('payCheckLater')} onPress={leave} style={styles.other} />
          </View>
        </CtaBar>
      }
    >
      <BrandHeader
        title={t(failed ? 'payTitle' : 'ppTitle')}
        subtitle={t('ppStepOf', { current: done ? 3 : 2, total: steps.length })}
        right={null}
      />
      <StepIndicator steps={steps} current={done ? 2 : 1} failed={failed} />
      <PaymentStatus payment={payment} besides={besides} done={done} failed={failed} />
      <PaymentError error={error} fallback={t('payStatusFailed')} />
      {isLongWait && (
        <Card>
          <Text>{t('payWaitingLong')}</Text>
        </Card>
      )}
      <Purchase proposalId={applicationId()} payment={payment} isAsked={isAsked} />
      {payment && <Payer payment={payment} />}
      {!failed && !done && (
        <Banner icon="shield-check" tint="gold" body={t('ppActivationNote', { provider })} />
      )}
      <Banner
        icon="headset"
        title={t('ppNeedHelp')}
        body={t('ppNeedHelpBody')}
        onPress={() => router.push('/support/new')}
      />
      <BrandArt name="wave_ribbon_blue" width={320} />
    </Screen>
  );
}

interface PurchaseProps {
  proposalId: string;
  /**
   * While null, the total comes from the application's terms, and the parent leaves out the payer
   * card.
   */
  payment: PaymentRecord | null;
  isAsked: boolean;
}

/**
 * Draws the card of what is being paid for. It finds the right application first and derives the
 * rest from it, so with no match the card falls back to general words instead of showing another
 * purchase.
 */
function Purchase({ proposalId, payment, isAsked }: PurchaseProps) {
  const { t, language } = useTranslation();
  const { xaf, date } = useFormatters();
  // The application the store holds now, read by subscription so that the card follows a change.
  const inHand = useInsurance((state) => state.proposal);
  // Two can be compared only by what they insure.
  const { data: asked } = useLoad(
    () => (isAsked ? InsuranceApi.proposal(proposalId) : Promise.resolve(null)),
    [isAsked, proposalId],
  );
  // The loaded one wins, and the store's stands in while it is loading or was not asked for. It is
  // still a candidate until its id is compared: with A being paid and B held, the card gets null;
  // with no id given, B is compared with itself and accepted.
  const held = asked ?? inHand;
  const selected = useInsurance((state) => state.selectedOffer);
  const quote = useInsurance((state) => state.quote);
  const offers = useInsurance((state) => state.offers);

  // After "All my applications" the store may hold another one than is being paid.
  const proposal = held && (proposalId || held.id) === held.id ? held : null;
  // Without an application both are null, which leaves the general title and no provider.
  const { offer, named } = proposal ? proposalOffer(proposal, selected) : { offer: null, named: null };
  const insurer = useInsurerMark()(named, proposal);
  // The quote in the store describes the vehicle, so it is used just when the application belongs
  // to the offers held there. Otherwise this is null, the vehicle column is left out and the icon
  // is a shield in place of a car.
  const vehicle = proposal && belongsToQuote(proposal, offers) ? riskVehicleLabel(quote?.risk_facts) : null;
  // May be missing. The start date then reads as beginning when paid, and the total rests on the
  // payment. The payment's amount comes before the one in the terms, and because the fallback is
  // for null or undefined, an amount of 0 would be kept.
  const terms = proposal?.terms_snapshot;

  return (
    <HeroCard
      compact
      icon={vehicle ? 'car-front' : 'shield-check'}
      title={localized(offer?.product?.name, language) || proposal?.product_name || t('insurancePolicy')}
      provider={insurer.name ?? (proposal ? t('licensedCarrier') : null)}
      mark={insurer}
      lines={[proposal && `${t('sumApplication')} ${proposal.proposal_number ?? ''}`]}
      metaColumns={2}
      meta={[
        ...(vehicle ? [{ icon: 'car', label: t('rnVehicle'), value: vehicle } as const] : []),
        {
          icon: 'calendar-days',
          label: t('ppPolicyStarts'),
          value: terms?.coverage_starts_at ? date(terms.coverage_starts_at) : t('sumWhenPaid'),
        },
        {
          icon: 'wallet',
          label: t('ppTotalPayable'),
          value: xaf(num(payment?.amount_minor) ?? num(terms?.total_minor)),
        },
      ]}
    />
  );
}

/**
 * Repeats which network and number the payment was started with. The tiles are read-only, since
 * changing the method goes through checkout.
 */
function Payer({ payment }: { payment: PaymentRecord }) {
  const { t } = useTranslation();
  // A missing number becomes an empty string, so the spoken label does not contain the word
  // undefined or null. Heading and number form one accessible element, and a screen reader speaks
  // them together.
  const phone = payment.payer_phone_e164 ?? '';
  return (
    <Card>
      <PaymentMethodHeading />
      <NetworkTiles readOnly value={payment.provider} />
      <View accessible aria-label={`${t('rrMomoNumber')} ${phone}`} style={styles.payer}>
        <Text type="label">{t('rrMomoNumber')}</Text>
        <View style={styles.number}>
          <Icon name="smartphone" size={20} color={colors.blue600} />
          <Text>{phone}</Text>
        </View>
      </View>
    </Card>
  );
}

/**
 * The wrapping row lets the two quiet buttons stand side by side or one above the other. The
 * number box is drawn like a field but holds plain text.
 */
const styles = StyleSheet.create({
  others: { flexDirection: 'row', flexWrap: 'wrap' },
  other: { flexGrow: 1 },
  payer: { gap: space.x2 },
  number: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    minHeight: 48,
    paddingHorizontal: space.x4,
    borderRadius: radius.control,
    backgroundColor: colors.neutral100,
  },
});
