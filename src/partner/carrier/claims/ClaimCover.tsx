/*
 * Shows the deductible of the claim first and then a row for each cover with its own deductible
 * and limit. A cover without a name in the person's language falls back to its code in readable
 * form.
 */
import type { CarrierClaim } from '@/core/api/carrierWorkspace';
import { listOf } from '@/core/domain/json';
import { num } from '@/core/domain/num';
import type { MinorAmount } from '@/core/domain/purchaseRecords';
import { humanize, localized } from '@/core/domain/text';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { DetailSection } from '@/ui/detail/DetailSection';
import { joined } from '../../joined';

/** What the customer bears and how far the cover goes. */
export function ClaimCover({ claim: { deductible_minor, deductibles } }: { claim: CarrierClaim }) {
  const { t, language } = useTranslation();
  // Gives null when num finds no amount, so nothing is formatted for it. An empty label is dropped
  // before joining: the first row already has its label on the left and shows the amount alone.
  const stated = (label: string, amount?: MinorAmount) =>
    num(amount) === null ? null : [label, fcfa(amount)].filter(Boolean).join(' ');
  return (
    <DetailSection
      title={t('cdCoverageSnapshot')}
      rows={[
        [t('cdDeductible'), stated('', deductible_minor)],
        ...listOf(deductibles).map(
          (cover) =>
            [
              localized(cover.name, language) || humanize(cover.code),
              joined(
                stated(t('cdDeductible'), cover.deductible_minor),
                stated(t('cdLimit'), cover.limit_minor),
              ),
            ] as const,
        ),
      ]}
    />
  );
}
