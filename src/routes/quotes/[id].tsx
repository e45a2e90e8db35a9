/*
 * Shows one saved quote and offers the step that fits its standing. The loaded record is condensed
 * into a view, and that view alone decides the buttons, the review part and the expiry note.
 * Carrying on and removing are separate actions, so each has its own spinner, yet each blocks the
 * other while it runs. Declining in the workflow panel sets a local flag that feeds back into the
 * view, so the screen follows at once without waiting for a new load.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { QuotesApi, type SavedQuote } from '@/core/api/quotes';
import { useInsurance } from '@/core/purchase/useInsurance';
import { ManualReview } from '@/features/purchase/savedQuotes/ManualReview';
import { QuoteWorkflowPanel } from '@/features/purchase/savedQuotes/QuoteWorkflowPanel';
import { resumeQuote } from '@/features/purchase/savedQuotes/resumeQuote';
import { savedQuoteView } from '@/features/purchase/savedQuotes/savedQuote';
import { takeQuote } from '@/features/purchase/savedQuotes/takeQuote';
import { useTranslation } from '@/i18n/useTranslation';
import { CtaBar } from '@/ui/brand/CtaBar';
import { HeroCard } from '@/ui/brand/HeroCard';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { useFormatters } from '@/ui/data/useFormatters';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { goBack } from '@/ui/goBack';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';

export default function SavedQuoteDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  // With another id the whole part is mounted anew, so a declined flag or an error of one quote
  // does not carry over to the next.
  return <Quote key={id} id={id} />;
}

function Quote({ id }: { id: string }) {
  const { t, language } = useTranslation();
  // An answer without a quote counts as missing: `view` is then falsy, and both the footer and the
  // content draw nothing.
  const saved = useLoad(() => QuotesApi.show(id), [id], 'quotes');
  const [isDeclined, setDeclined] = useState(false);
  const goingOn = useAction();
  const removal = useAction();
  // For the buttons that only navigate: they have no request of their own and wait for whichever
  // action is running.
  const busy = goingOn.running || removal.running;
  const view = saved.data?.quote && savedQuoteView(saved.data, isDeclined, language);

  // `resumeQuote` yields a function, not a route. It is called in `after`, so what it does happens
  // only when resuming has succeeded and just before the screen changes.
  const resume = () => goingOn.run(() => resumeQuote(id), { after: (take) => router.push(take()) });
  const rerate = () =>
    goingOn.run(() => useInsurance.getState().rerateQuote(id), {
      // `takeQuote` picks the route from the fresh result, so a new price and a new referral can
      // lead to different screens.
      after: (result) => router.push(takeQuote(result)),
    });
  // Removal cannot be taken back here, so the person is asked first. Afterwards this page has no
  // record left to show and is left, with the list of quotes as the place to go.
  const remove = () =>
    removal.run(() => QuotesApi.discard(id), {
      ask: { title: t('qtRemoveQ'), body: t('qtRemoveBody'), confirm: t('qtRemove'), danger: true },
      after: () => goBack('/quotes'),
    });

  // A function, so it is drawn from the current view. `view.next` holds one value, so at most one
  // way on appears; the remove button depends on its own flag and can stand beside it or alone.
  const footer = () =>
    view && (
      <CtaBar>
        {view.next === 'new' && (
          <Button
            label={t('qwNewQuote')}
            icon="arrow-right"
            disabled={busy}
            onPress={() => router.push('/quote/product')}
          />
        )}
        {view.next === 'rerate' && (
          <Button
            label={t('qwRerate')}
            icon="refresh-cw"
            loading={goingOn.running}
            disabled={removal.running}
            onPress={() => void rerate()}
          />
        )}
        {view.next === 'resume' && (
          <Button
            label={t('qwResume')}
            icon="arrow-right"
            loading={goingOn.running}
            disabled={removal.running}
            onPress={() => void resume()}
          />
        )}
        {view.next === 'applications' && (
          <Button
            label={t('myApplications')}
            icon="arrow-right"
            disabled={busy}
            onPress={() => router.push('/proposals')}
          />
        )}
        {view.mayRemove && (
          <Button
            variant="danger"
            label={t('qwRemove')}
            loading={removal.running}
            disabled={goingOn.running}
            onPress={() => void remove()}
          />
        )}
      </CtaBar>
    );

  // Title, footer and content rest on the same view. Below the content both actions share one
  // error line, where an error from carrying on comes before one from removing.
  return (
    <DetailScreen
      title={view?.title || t('pqTitle')}
      subtitle={({ quote, summary }) => quote.quote_number || summary?.vehicle_label || ''}
      record={saved}
      isMissing={(data) => !data?.quote}
      loadingLabel={t('qwLoading')}
      failedLabel={t('qwLoadFailed')}
      footer={footer}
    >
      {(data) =>
        view && (
          <>
            <Headline saved={data} view={view} />
            <QuoteWorkflowPanel
              quoteId={id}
              offerCount={view.offerCount}
              onDeclined={() => setDeclined(true)}
            />
            {view.isReferred && <ManualReview quoteId={id} />}
            <ActionError error={goingOn.error ?? removal.error} fallback={t('qwActionFailed')} />
            {view.isExpired && (
              <Card>
                <Text>{t('qwExpiredBody')}</Text>
              </Card>
            )}
          </>
        )
      }
    </DetailScreen>
  );
}

/**
 * Gets the record and the view side by side: the vehicle label stands only in the record's
 * summary, while price, standing and expiry are taken as the view has worked them out.
 */
function Headline({ saved, view }: { saved: SavedQuote; view: ReturnType<typeof savedQuoteView> }) {
  const { t, td } = useTranslation();
  const { xaf, dateTime } = useFormatters();
  // The price is compared with null and not tested for truth, so an amount of 0 would still be
  // printed. With null the entry becomes false, and the map turns false, undefined and empty text
  // alike into null. A label with no price thus gives the label and null. Without an expiry date
  // the field shows a dash.
  return (
    <HeroCard
      compact
      icon="shield-check"
      title={view.title || t('pqTitle')}
      lines={[
        saved.summary?.vehicle_label,
        view.lowest !== null && t('qwFrom', { amount: xaf(view.lowest) }),
      ].map((line) => line || null)}
      chip={<StatusChip label={td(`quoteStatus_${view.standing}`, view.standing)} tone={view.tone} />}
      metaColumns={2}
      meta={[
        { icon: 'layers', label: t('qwOffers'), value: String(view.offerCount) },
        {
          icon: 'calendar-days',
          label: t(view.isExpired ? 'qwExpiredOn' : 'qwValidUntil'),
          value: view.expiresAt ? dateTime(view.expiresAt) : '—',
          tone: view.isExpired ? 'danger' : undefined,
        },
      ]}
    />
  );
}
