import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { useFormatters } from '@/ui/data/useFormatters';
import { Card } from '@/ui/kit/Card';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import type { SentToInsurer } from './useSentToInsurer';

/** Tells how far the insurers are that price a quote by hand, and perhaps what can be done about it. */
export function SentToInsurerCard({ sent, children }: { sent: SentToInsurer; children?: ReactNode }) {
  const { t } = useTranslation();
  const { dateTime } = useFormatters();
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
      {children}
    </Card>
  );
}
