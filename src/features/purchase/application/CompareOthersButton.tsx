/*
 * Renders a way back to the offer list, or nothing when the insurance store has no quote or its
 * offers don't belong to this proposal. The check runs inside the store selector, so the button
 * can come and go with the store.
 */
import { router } from 'expo-router';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import { useInsurance } from '@/core/purchase/useInsurance';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { belongsToQuote } from '../payment/belongsToQuote';

interface Props {
  proposal: ProposalRecord;
  variant?: 'secondary';
}

/** Back to the offers among which the application's was chosen, while the app still has them. */
export function CompareOthersButton({ proposal, variant }: Props) {
  const { t } = useTranslation();
  const hasOffers = useInsurance(({ quote, offers }) => quote !== null && belongsToQuote(proposal, offers));
  // It disappears rather than being disabled, so the parent can place it without asking first.
  if (!hasOffers) return null;
  return (
    <Button
      variant={variant}
      label={t('prCompareOthers')}
      onPress={() => router.dismissTo('/quote/offers')}
    />
  );
}
