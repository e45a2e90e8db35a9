import { router } from 'expo-router';
import { QuoteWorkflowApi } from '@/core/api/quoteWorkflow';
import type { QuoteRecord } from '@/core/domain/purchaseRecords';
import {
  canDeclineQuote,
  hasQuoteDocument,
  quoteOutcome,
  quoteState,
  quoteStateKey,
  quoteTone,
} from '@/core/domain/quotes';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { useLoad } from '@/ui/data/useLoad';
import { openDocument } from '@/ui/documents/openDocument';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { InfoRow } from '@/ui/kit/InfoRow';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { DeclineQuote } from './DeclineQuote';
import { SentToInsurerCard } from './SentToInsurerCard';
import { useSentToInsurer } from './useSentToInsurer';

interface Props {
  quoteId: string;
  /** Without it, as many as the quote brings along. */
  offerCount?: number;
  onDeclined?: (changes: Partial<QuoteRecord>) => void;
}

/** Where a quote stands between customer, partners and insurers, and what each of them may do with it. */
export function QuoteWorkflowPanel({ quoteId, offerCount, onDeclined }: Props) {
  const { t } = useTranslation();
  const { data, error, loading, reload, setData } = useLoad(
    () => QuoteWorkflowApi.show(quoteId),
    [quoteId],
    'quotes',
  );
  const insurers = useSentToInsurer(quoteId);
  if (!data?.quote) {
    return loading ? null : <ErrorCard error={error} fallback={t('qwLoadFailed')} onRetry={reload} />;
  }
  const { quote, offers } = data;

  return (
    <>
      <QuoteSummary quoteId={quoteId} quote={quote} offerCount={offerCount ?? offers?.length ?? 0} />
      {insurers.sent && <SentToInsurerCard sent={insurers.sent} />}
      {canDeclineQuote(quote) && (
        <DeclineQuote
          quoteId={quoteId}
          onDeclined={(changes) => {
            setData({ quote: { ...quote, ...changes }, offers });
            void insurers.reload();
            onDeclined?.(changes);
          }}
        />
      )}
    </>
  );
}

interface SummaryProps {
  quoteId: string;
  quote: QuoteRecord;
  offerCount: number;
}

function QuoteSummary({ quoteId, quote, offerCount }: SummaryProps) {
  const { t, td } = useTranslation();
  const { quote_number: number, lifecycle_state: stage, decline_reason_code: reason } = quote;
  const outcome = quoteOutcome(quote);
  const openPdf = () =>
    openDocument(
      { kind: 'quote', quoteId },
      number || t('qwDocument'),
      number ? `quote-${number}` : undefined,
    );

  return (
    <Card>
      <SectionHeading
        icon="file-text"
        title={t('qwQuoteSummary')}
        right={<StatusChip label={td(quoteStateKey(quote), quoteState(quote))} tone={quoteTone(quote)} />}
      />
      {number && <InfoRow strong label={t('qwNumber')} value={number} />}
      {stage && <InfoRow label={t('qwStage')} value={td(`quoteLifecycle_${stage.toUpperCase()}`, stage)} />}
      {outcome === 'DECLINED' && (
        <Banner
          icon="circle-x"
          tint="red"
          title={t('qwDeclinedTitle')}
          body={[reason && td(`qwDeclineReason_${reason}`, reason), t('qwDeclinedBody')]
            .filter(Boolean)
            .join(' — ')}
        />
      )}
      {hasQuoteDocument(quote) ? (
        <Button variant="secondary" icon="download" label={t('qwDocumentOpen')} onPress={openPdf} />
      ) : (
        !outcome && (
          <Text type="meta" color={colors.neutral600}>
            {t('qwDocumentNotReady')}
          </Text>
        )
      )}
      {offerCount >= 2 && outcome !== 'DECLINED' && (
        <Button
          variant="secondary"
          icon="columns-2"
          label={t('qwCompare')}
          onPress={() => router.push({ pathname: '/quote-comparison/[id]', params: { id: quoteId } })}
        />
      )}
    </Card>
  );
}
