/*
 * Shows how one pricing request stands as a row of chips, then its kind, dates and notes. The
 * states come from the domain's pricing rules and only get their words and tones here. Kind and
 * notes are left out when missing.
 */
import type { CarrierQuoteRequest } from '@/core/api/carrierQuoteRequests';
import {
  caseKindParts,
  caseWaitingState,
  isOpenCarrierRequest,
  slaChipText,
  slaState,
  slaTone,
} from '@/core/domain/pricingRequests';
import { statusCode } from '@/core/domain/statuses';
import { useTranslation } from '@/i18n/useTranslation';
import { Card } from '@/ui/kit/Card';
import { ChipRow } from '@/ui/kit/ChipRow';
import { InfoRow } from '@/ui/kit/InfoRow';
import { StatusChip } from '@/ui/kit/StatusChip';
import { joined } from '../../joined';

/** Where a pricing request stands, and until when the insurer must answer. */
export function RequestCard({ request }: { request: CarrierQuoteRequest }) {
  const { t, td, date } = useTranslation();
  const { status, requested_at, response_due_at, notes } = request;
  // Without a state to wait for there is no second chip.
  const waiting = caseWaitingState(request);
  // Family and subtype may each be missing, so each is put into words only when present.
  const kind = caseKindParts(request);
  // Counts only for a request that is no longer open: an offer is a success, any other end is
  // neutral. An open one gets the warning tone instead.
  const answered = statusCode(status) === 'OFFERED' ? 'success' : 'neutral';
  // Boolean(notes) gives false where the bare value could be an empty string, since React Native
  // wants strings inside a Text.
  return (
    <Card>
      <ChipRow>
        <StatusChip
          label={td(`cqrStatus_${status}`, status)}
          tone={isOpenCarrierRequest(request) ? 'warning' : answered}
        />
        {waiting && <StatusChip label={td(`cqrWait_${waiting}`, waiting)} tone="warning" />}
        <StatusChip label={slaChipText(request, td)} tone={slaTone(slaState(request).state)} />
      </ChipRow>
      {kind && (
        <InfoRow
          label={t('cqrCaseKind')}
          value={joined(
            kind.family && td(`cqrFamily_${kind.family}`, kind.family),
            kind.subtype && td(`cqrSubtype_${kind.subtype}`, kind.subtype),
          )}
        />
      )}
      <InfoRow label={t('cqrRequested')} value={date(requested_at, true)} />
      <InfoRow label={t('cqrResponseDue')} value={date(response_due_at, true)} />
      {Boolean(notes) && <InfoRow label={t('cqrNotes')} value={notes} />}
    </Card>
  );
}
