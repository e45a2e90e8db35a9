/*
 * Shows one quote request and lets the carrier start it, make an offer or decline it. The three
 * answers take the same path: `send` runs the call through `decide`, puts the resulting record on
 * the page, closes the form and reloads. Which buttons and forms appear is worked out from the
 * shown record's status and from `form`, so a new record alone is enough to change what can be
 * done.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { type CarrierQuoteRequest, CarrierQuoteRequestsApi } from '@/core/api/carrierQuoteRequests';
import { listOf } from '@/core/domain/json';
import { isOpenCarrierRequest } from '@/core/domain/pricingRequests';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { decide } from '@/partner/carrier/lostAnswers';
import { DeclineForm } from '@/partner/carrier/pricing/DeclineForm';
import { OfferForm } from '@/partner/carrier/pricing/OfferForm';
import { RequestCard } from '@/partner/carrier/pricing/RequestCard';
import { RequestResponses } from '@/partner/carrier/pricing/RequestResponses';
import { RequestRisk } from '@/partner/carrier/pricing/RequestRisk';
import { useOfferDraft } from '@/partner/carrier/pricing/useOfferDraft';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Button } from '@/ui/kit/Button';

export default function CarrierQuoteRequestDetail() {
  return (
    <CarrierGate module="quote_requests">
      <QuoteRequest />
    </CarrierGate>
  );
}

/**
 * Narrower than `isOpenCarrierRequest`: starting is offered for this one status, and the start
 * button passes this test to `send` in place of the default.
 */
const isUntouched = ({ status }: CarrierQuoteRequest) => status === 'REQUESTED';

function QuoteRequest() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const request = useLoad(() => CarrierQuoteRequestsApi.show(id), [id], 'quoteRequests');
  // A single value, so the two forms can't be open at once; null shows the two buttons that open
  // them. A form also needs the request to be open, so it disappears when a closed record arrives,
  // even with this still set.
  const [form, setForm] = useState<'offer' | 'decline' | null>(null);
  // Lives here and not in the offer form, so it outlasts that form: cancelling takes the form off
  // the page, and opening it again hands over the same draft.
  const draft = useOfferDraft();
  // Shared by the three answers, so while one is running the other buttons are disabled too.
  const answering = useAction();

  /** The answer names what changed; the rest comes with the record itself. */
  const send = (
    shown: CarrierQuoteRequest,
    call: () => Promise<Partial<CarrierQuoteRequest>>,
    isOpen: (request: CarrierQuoteRequest) => boolean = isOpenCarrierRequest,
  ) =>
    answering.run(async () => {
      await decide({
        // The spread order matters: fields of the answer win and the others stay. An answer of
        // just `{ status }` changes the status and leaves number, risk and responses as shown; the
        // other way round, the old status would win.
        send: async () => ({ ...shown, ...(await call()) }),
        read: () => CarrierQuoteRequestsApi.show(id),
        show: request.setData,
        isOpen,
      });
      // Reached only when `decide` succeeds. If it throws, this line and the reload are skipped,
      // so the form stays open below the error.
      setForm(null);
      // Not awaited: the action is over, and the buttons are free again, without waiting for the
      // fresh record.
      void request.reload();
    });

  return (
    <DetailScreen
      title={t('cqrDetailTitle')}
      subtitle={({ request_number }) => request_number ?? ''}
      record={request}
      loadingLabel={t('cqrLoading')}
    >
      {(shown) => (
        <>
          <RequestCard request={shown} />
          <RequestRisk facts={shown.risk_snapshot} />
          <RequestResponses responses={listOf(shown.responses)} />
          <ActionError error={answering.error} fallback={t('qwActionFailed')} />
          {isUntouched(shown) && (
            <Button
              label={t('cqrStart')}
              loading={answering.running && !form}
              disabled={answering.running}
              onPress={() => void send(shown, () => CarrierQuoteRequestsApi.start(id), isUntouched)}
            />
          )}
          {isOpenCarrierRequest(shown) && form === 'offer' && (
            <OfferForm
              draft={draft}
              busy={answering.running}
              onSend={(offer) => void send(shown, () => CarrierQuoteRequestsApi.offer(id, offer))}
              onCancel={() => setForm(null)}
            />
          )}
          {isOpenCarrierRequest(shown) && form === 'decline' && (
            <DeclineForm
              busy={answering.running}
              onSend={(reason, note) =>
                void send(shown, () => CarrierQuoteRequestsApi.decline(id, reason, note))
              }
              onCancel={() => setForm(null)}
            />
          )}
          {isOpenCarrierRequest(shown) && !form && (
            <>
              <Button
                variant="secondary"
                label={t('cqrOfferTitle')}
                disabled={answering.running}
                onPress={() => setForm('offer')}
              />
              <Button
                variant="danger"
                label={t('cqrDeclineTitle')}
                disabled={answering.running}
                onPress={() => setForm('decline')}
              />
            </>
          )}
        </>
      )}
    </DetailScreen>
  );
}
