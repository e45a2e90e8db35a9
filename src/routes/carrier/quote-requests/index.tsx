/*
 * Lists the quote requests put to a carrier, either the open ones or all of them, with a button
 * that flips between the two. The choice is held twice: as state for what is drawn and as a ref
 * for what is fetched. A flip writes both and then reloads, while `askedAnew` splits the load into
 * the records to draw and a failure that is shown above them with a retry.
 */
import { useRef, useState } from 'react';
import { CarrierQuoteRequestsApi } from '@/core/api/carrierQuoteRequests';
import { caseWaitingState, slaChipText } from '@/core/domain/pricingRequests';
import { useTranslation } from '@/i18n/useTranslation';
import { askedAnew } from '@/partner/askedAnew';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { joined } from '@/partner/joined';
import { InlineFailure } from '@/ui/data/InlineFailure';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { ListScreen } from '@/ui/list/ListScreen';

export default function CarrierQuoteRequests() {
  return (
    <CarrierGate module="quote_requests">
      <Inbox />
    </CarrierGate>
  );
}

function Inbox() {
  const { t, td, date } = useTranslation();
  const [onlyOpen, setOnlyOpen] = useState(true);
  // The choice is not one of the load's `deps`: the rows of the last one stay until the others are there.
  const wanted = useRef(true);
  // Reads the ref when the call is made, not when the component was drawn, so any later reload
  // asks for the latest choice.
  const requests = useLoad(() => CarrierQuoteRequestsApi.list(wanted.current), [], 'quoteRequests');
  const { records, failure } = askedAnew(requests);
  const flip = () => {
    // Must come before the reload. From "open only", `onlyOpen` is true, so the ref turns false
    // and the reload calls `list(false)`; set afterwards, it would fetch the old choice again.
    wanted.current = !onlyOpen;
    setOnlyOpen(!onlyOpen);
    void requests.reload();
  };
  const status = (code: string | null | undefined) => td(`cqrStatus_${code}`, code);

  // The key changes with the choice, so React mounts a new list screen and what the old one kept
  // in its own state, such as a search, does not carry over.
  return (
    <ListScreen
      key={String(onlyOpen)}
      list={onlyOpen ? 'carrier.quoteRequests.open' : 'carrier.quoteRequests.all'}
      title={t('cqrTitle')}
      subtitle={t('cqrSubtitle')}
      above={
        <>
          <Button variant="tertiary" label={t(onlyOpen ? 'cqrShowAll' : 'cqrShowOpen')} onPress={flip} />
          {/* The rows below may be those of the last choice, or older than what was just answered. */}
          {Boolean(failure) && <InlineFailure error={failure} onRetry={requests.reload} />}
        </>
      }
      records={records}
      loadingLabel={t('cqrLoading')}
      noneTitle={t('cqrEmpty')}
      noneMessage={t('cqrEmptyBody')}
      placeholder={t('fltSearchQueue')}
      spec={{
        status: (request) => request.status,
        statusLabel: status,
        date: (request) => request.response_due_at,
        dateTitle: t('fltDueDate'),
      }}
      search={(request) => [request.request_number, status(request.status)]}
      row={(request) => {
        const { id, request_number, response_due_at } = request;
        // A waiting state, where there is one, takes the place of the status in the row. Filter
        // and search still go by the status itself.
        const waiting = caseWaitingState(request);
        // Without a due date this stays empty, and no "due" text is built around a missing date.
        const due = response_due_at && t('cqrDue', { date: date(response_due_at, true) });
        return {
          icon: 'inbox',
          title: request_number ?? '',
          subtitle: joined(due, slaChipText(request, td)),
          status: waiting ? td(`cqrWait_${waiting}`, waiting) : status(request.status),
          to: { pathname: '/carrier/quote-requests/[id]', params: { id } },
        };
      }}
    />
  );
}
