/*
 * Takes an application from the route to payment. `Checkout` finds the proposal and picks one of
 * two screens: `Unavailable` when there is none to show, or `Application` with the summary, payer
 * form and pay button. Paying validates the form, charges through `usePaying` and then replaces
 * the screen with the one the payment result names. The proposal's status governs the layout, so
 * an application that stops being payable loses its form and footer and shows its status instead.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { num } from '@/core/domain/num';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import { proposalStatusInfo } from '@/core/domain/statuses';
import { useInsurance } from '@/core/purchase/useInsurance';
import { useSession } from '@/core/session';
import { ProposalSummary } from '@/features/purchase/application/ProposalSummary';
import { ApplicantCard } from '@/features/purchase/payment/ApplicantCard';
import { belongsToQuote } from '@/features/purchase/payment/belongsToQuote';
import { Declarations } from '@/features/purchase/payment/Declarations';
import { PayerFields } from '@/features/purchase/payment/PayerFields';
import { PaymentError } from '@/features/purchase/payment/PaymentError';
import { payApplication } from '@/features/purchase/payment/payApplication';
import { Reassurances } from '@/features/purchase/payment/Reassurances';
import { useCheckout } from '@/features/purchase/payment/useCheckout';
import { usePayForm } from '@/features/purchase/payment/usePayForm';
import { usePaying } from '@/features/purchase/payment/usePaying';
import { QuoteSteps } from '@/features/purchase/QuoteSteps';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { LoadingState } from '@/ui/data/LoadingState';
import { useFormatters } from '@/ui/data/useFormatters';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { InSight } from '@/ui/kit/InSight';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { SubmitButton } from '@/ui/kit/SubmitButton';
import { Text } from '@/ui/Text';

export default function Checkout() {
  const { proposalId } = useLocalSearchParams<{ proposalId?: string }>();
  // The hook returns its own `id`, and that one, not the route parameter, decides below whether an
  // application is named at all.
  const { id, proposal, loading, error, reload } = useCheckout(proposalId);
  // A proposal that is already at hand wins over loading and error: a failed reload still shows
  // the application, with the error passed along as a warning about its terms.
  if (!proposal)
    return <Unavailable isNamed={Boolean(id)} loading={loading} error={error} onRetry={reload} />;
  // Keying by id remounts the component for another proposal, so form input and payment state
  // never carry over from one application to the next.
  return <Application key={proposal.id} proposal={proposal} error={error} onRetry={reload} />;
}

interface UnavailableProps {
  isNamed: boolean;
  loading: boolean;
  error: unknown;
  onRetry: () => void;
}

/**
 * Picks one of three bodies. With no application named it offers the list of applications,
 * whatever the loading state. With one named it shows progress while loading, and after that the
 * error with a retry, since the caller renders this component solely when no proposal exists.
 */
function Unavailable({ isNamed, loading, error, onRetry }: UnavailableProps) {
  const { t } = useTranslation();
  return (
    <Screen>
      <BrandHeader title={t('coTitle')} />
      <QuoteSteps current={3} />
      {!isNamed && (
        <Card>
          <Text>{t('coNoApplication')}</Text>
          <Button
            variant="secondary"
            label={t('myApplications')}
            onPress={() => router.replace('/proposals')}
          />
        </Card>
      )}
      {isNamed && loading && <LoadingState label={t('coLoading')} />}
      {isNamed && !loading && <ErrorCard error={error} fallback={t('coLoadFailed')} onRetry={onRetry} />}
    </Screen>
  );
}

interface ApplicationProps {
  proposal: ProposalRecord;
  /** Why its latest terms could not be read. */
  error: unknown;
  onRetry: () => void;
}

function Application({ proposal, error, onRetry }: ApplicationProps) {
  const { t, language } = useTranslation();
  const { xaf } = useFormatters();
  const selectedOffer = useInsurance((state) => state.selectedOffer);
  // Changing the offer makes sense while the quote is still held and this proposal belongs to its
  // offers. An application opened without that quote gets no such button, because the offers
  // screen would not relate to it.
  const mayChangeOffer = useInsurance(
    ({ quote, offers }) => quote !== null && belongsToQuote(proposal, offers),
  );
  const user = useSession((state) => state.bootstrap?.user);

  // One amount serves both the form and the pay button's label, and it comes from the terms
  // recorded on the proposal, not from the selected offer.
  const totalMinor = num(proposal.terms_snapshot?.total_minor);
  const form = usePayForm(totalMinor);
  const { isHeld, error: paymentError, isAsked, run } = usePaying();

  const status = proposalStatusInfo(proposal.status, language);
  // The stage decides between the payment form and the status card, and whether there is a footer.
  // After a failed payment the refreshed proposal can therefore switch the screen away from the
  // form.
  const isPayable = status.stage === 'payable';

  // Also serves as the retry of the payment error, so a second attempt validates again and uses
  // the network and phone as they stand in the form at that moment.
  const pay = () => {
    if (!form.isValid()) return;
    const charge = () =>
      payApplication(proposal.id, form.network, form.phone).catch((failure) => {
        // The application may have been paid or withdrawn meanwhile: its status then says more than the refusal.
        void useInsurance
          .getState()
          .refreshProposal(proposal.id)
          .catch(() => {});
        // Rethrown so that `run` still sees the payment fail. The refresh above is neither awaited
        // nor allowed to fail loudly: it can't delay the payment error or replace it.
        throw failure;
      });
    // Navigation happens when there is a next screen; an empty result leaves the user here.
    // Replacing the route keeps this checkout out of the back history.
    void run(charge, {
      after: (next) =>
        next && router.replace({ pathname: next.screen, params: { proposalId: next.proposalId } }),
    });
  };

  // The outer condition mirrors the two buttons inside, so the bar never appears empty. For
  // example, once `isAsked` is true and the offer can't be changed, there is no footer; if the
  // offer can be changed, that button remains alone. While `isHeld` is true, changing the offer is
  // disabled, as are the form fields.
  const footer = isPayable && (mayChangeOffer || !isAsked) && (
    <CtaBar>
      {!isAsked && (
        <SubmitButton
          icon="arrow-right"
          label={t('rrPay', { amount: xaf(totalMinor) })}
          loading={isHeld}
          onPress={pay}
        />
      )}
      {mayChangeOffer && (
        <Button
          variant="tertiary"
          label={t('rrChangeOffer')}
          disabled={isHeld}
          onPress={() => router.dismissTo('/quote/offers')}
        />
      )}
    </CtaBar>
  );

  // The stale terms card is given a null error and its own fallback text, so the user reads that
  // the terms may be outdated and not the technical cause. It appears above the summary without
  // hiding it.
  return (
    <Screen footer={footer}>
      <BrandHeader title={t('coTitle')} subtitle={t('coSubtitle')} />
      <QuoteSteps current={3} />
      {Boolean(error) && <ErrorCard error={null} fallback={t('coStaleTerms')} onRetry={onRetry} />}
      <ProposalSummary
        proposal={proposal}
        offer={selectedOffer}
        chip={
          isPayable ? (
            <StatusChip label={t('roSelected')} tone="success" />
          ) : (
            <StatusChip label={status.label} tone={status.tone} />
          )
        }
      />
      {!isPayable && (
        <Card>
          <SectionHeading
            title={t('prStatus')}
            right={<StatusChip label={status.label} tone={status.tone} />}
          />
          <Text>{status.message}</Text>
          <Button
            label={t('coOpenApplication')}
            onPress={() => router.replace({ pathname: '/proposals/[id]', params: { id: proposal.id } })}
          />
        </Card>
      )}
      {isPayable && (
        <>
          {user && <ApplicantCard user={user} />}
          <PayerFields form={form} disabled={isHeld}>
            <Banner icon="lock" body={t('coEncrypted')} />
          </PayerFields>
          <Declarations form={form} details={t('coConsentDetails')} disabled={isHeld} />
          {Boolean(paymentError) && (
            <InSight>
              <PaymentError error={paymentError} fallback={t('coPayFailed')} onRetry={pay} />
            </InSight>
          )}
          <Banner icon="shield-check" tint="gold" body={t('coActivationNote')} />
          <Reassurances />
        </>
      )}
    </Screen>
  );
}
