/*
 * Renders the card that introduces a lead: name, contact line, date added and status. The status
 * picks both the translated label and the tone of the chip, and an assignee, where given, brings
 * in more details.
 */
import type { LeadRecord } from '@/core/api/leads';
import { placeName } from '@/core/domain/text';
import { useTranslation } from '@/i18n/useTranslation';
import { Card } from '@/ui/kit/Card';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { joined } from '../joined';
import { productInterest } from './productInterest';

/**
 * A status that is not listed, or none at all, gets the tone "info".
 */
const TONES: Readonly<Record<string, 'success' | 'danger'>> = { CONVERTED: 'success', LOST: 'danger' };

/** Who a lead is. `assignee` says who looks after them, where a firm shares its leads. */
export function LeadHead({ lead, assignee }: { lead: LeadRecord; assignee?: string }) {
  const { t, td, date } = useTranslation();
  const { status, source } = lead;
  // The source is shown only together with an assignee. Parts that are empty drop out of the line,
  // so a missing phone number leaves no stray separator.
  return (
    <Card feature>
      <Text type="cardTitle">{lead.full_name}</Text>
      <Text color={colors.neutral600}>
        {joined(
          lead.phone_e164,
          placeName(lead.city),
          productInterest(td, lead.product_interest),
          assignee && source && td(`leadSource_${source}`, source),
        )}
      </Text>
      <Text type="meta" color={colors.neutral600}>
        {t('agLeadAdded', { date: date(lead.created_at) })}
      </Text>
      {assignee && <Text>{assignee}</Text>}
      <StatusChip label={td(`leadStatus_${status}`, status)} tone={TONES[status ?? ''] ?? 'info'} />
    </Card>
  );
}
