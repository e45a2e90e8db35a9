/*
 * Asks for consent to the terms of a proposal before payment. The proposal id comes from the route
 * or, failing that, from the purchase store, which also supplies the documents to read. Consent is
 * kept on this screen until the person goes on; then it is sent to the server, and only after that
 * does checkout open. A proposal that can no longer be changed leads to the application instead.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { DisclosureApi } from '@/core/api/proposals';
import type { ApiError } from '@/core/apiError';
import { normalizeCoverage } from '@/core/domain/coverage';
import { isAnswersLocked } from '@/core/domain/proposals';
import { useInsurance } from '@/core/purchase/useInsurance';
import { OfferDocuments } from '@/features/purchase/offers/OfferDocuments';
import { TermsLinks } from '@/features/purchase/payment/TermsLinks';
import { QuoteSteps } from '@/features/purchase/QuoteSteps';
import { useFieldErrors } from '@/forms/useFieldErrors';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { useAction } from '@/ui/data/useAction';
import { Card } from '@/ui/kit/Card';
import { ConsentRow } from '@/ui/kit/ConsentRow';
import { Notice } from '@/ui/kit/Notice';
import { Screen } from '@/ui/kit/Screen';
import { SubmitButton } from '@/ui/kit/SubmitButton';
import { Text } from '@/ui/Text';

export default function QuoteTerms() {
  const params = useLocalSearchParams<{ proposalId?: string }>();
  const { t, language } = useTranslation();
  const held = useInsurance((state) => state.proposal);
  // The route wins over the store. With neither, the id is undefined and the button stays
  // disabled.
  const proposalId = params.proposalId || held?.id;
  // The store may hold another proposal than the one in the route. Its documents must not be shown
  // for this one, so without a match the coverage is worked out from nothing.
  const proposal = held?.id === proposalId ? held : null;
  // The coverage recorded with the proposal's terms comes first; the one on the offer is used only
  // if that is null or undefined.
  const { documents } = normalizeCoverage(
    proposal?.terms_snapshot?.coverage_snapshot ?? proposal?.offer?.coverage_snapshot,
    language,
  );
  // Starts unticked each time the screen is mounted: consent has to be given by the person and is
  // never filled in from the record.
  const [accepted, setAccepted] = useState(false);
  const acceptance = useAction();

  // Returns a message as long as the box is unticked and undefined once it is ticked, which counts
  // as no error.
  const { errors, isValid } = useFieldErrors(() => ({
    accepted: accepted ? undefined : t('requiredToContinue'),
  }));

  const goOn = () => {
    // The check for the id also narrows its type, so the calls below get a string. An unticked box
    // stops here, before any request.
    if (!proposalId || !isValid()) return;
    const accept = async () => {
      try {
        await DisclosureApi.acceptTerms(proposalId, true);
        // Only the way on is returned, so checkout cannot open before the server has recorded the
        // consent. This screen stays in the history beneath it.
        return () => router.push({ pathname: '/checkout', params: { proposalId } });
      } catch (error) {
        // Every other failure is thrown on: the person stays here, sees the notice and can press
        // the button again.
        if (!isAnswersLocked(error as ApiError)) throw error;
        // It was paid, withdrawn or has expired meanwhile: the application says what can be done.
        return () => router.dismissTo({ pathname: '/proposals/[id]', params: { id: proposalId } });
      }
    };
    void acceptance.run(accept, { after: (leadOn) => leadOn() });
  };

  return (
    <Screen
      footer={
        <CtaBar>
          {Boolean(acceptance.error) && <Notice tone="error" text={t('qtAcceptanceFailed')} />}
          <SubmitButton
            icon="arrow-right"
            label={t('qtContinuePayment')}
            loading={acceptance.running}
            disabled={!proposalId}
            onPress={goOn}
          />
        </CtaBar>
      }
    >
      <BrandHeader title={t('qtTermsDeclarations')} subtitle={t('qtReviewBeforePayment')} />
      <QuoteSteps current={3} />
      <Card>
        <SectionHeading icon="signature" title={t('qtTermsDeclarations')} />
        <Text>{t('qtTermsConsent')}</Text>
        <OfferDocuments documents={documents} />
        <Text>
          {t('qtAlsoRead')}
          <TermsLinks />
        </Text>
        <ConsentRow
          checked={accepted}
          disabled={acceptance.running}
          label={t('qtAcceptDeclarations')}
          error={errors.accepted}
          onPress={() => setAccepted(!accepted)}
        />
      </Card>
    </Screen>
  );
}
