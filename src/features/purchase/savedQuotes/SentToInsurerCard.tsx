import { QuoteWorkflowApi } from '@/core/api/quoteWorkflow';
import { sentToInsurer } from '@/core/domain/pricingRequests';
import { useTranslation } from '@/i18n/useTranslation';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { useFormatters } from '@/ui/data/useFormatters';
import { useLoad } from '@/ui/data/useLoad';
import { Card } from '@/ui/kit/Card';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

/** Tells how far the insurers are that price a quote by hand; nothing for a quote that needs none. */
export function SentToInsurerCard({ quoteId }: { quoteId: string }) {
  const { t } = useTranslation();
  const { dateTime } = useFormatters();
  const requests = useLoad(
    () => QuoteWorkflowApi.carrierRequests(quoteId).catch(() => []),
    [quoteId],
    'quoteRequests',
  );
  const sent = sentToInsurer(requests.data);
  if (!sent) return null;
  const { waiting, nextDueAt, offered, declined } = sent;
  return (
    <Card>
      <SectionHeading icon="send" title={t('qwSentTitle')} />
      <Text>{waiting > 0 ? t('qwSentWaiting', { count: waiting }) : t('qwSentAllAnswered')}</Text>
      {nextDueAt && (
        <Text type="meta" color={colors.neutral600}>
          {t('qwSentDue', { date: dateTime(nextDueAt) })}
        </Text>
      )}
      {offered > 0 && <Text type="meta">{t('qwSentOffered', { count: offered })}</Text>}
      {declined > 0 && <Text type="meta">{t('qwSentDeclined', { count: declined })}</Text>}
    </Card>
  );
}
