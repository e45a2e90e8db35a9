/*
 * Gives a screen what it needs to pause or resume the sale of a product: the reason field, the
 * look of the button and the action. The direction follows the status passed in, so the caller has
 * to keep the product that onChanged delivers.
 */
import { useState } from 'react';
import { type CarrierProduct, CarrierWorkspaceApi } from '@/core/api/carrierWorkspace';
import { useTranslation } from '@/i18n/useTranslation';

/**
 * Counted after trimming, and named in the field's hint.
 */
const SHORTEST_REASON = 3;

/** Pauses the sale of a product, or takes it up again, with a reason that somebody types. */
export function useSaleSwitch({ id, status }: CarrierProduct, onChanged: (product: CarrierProduct) => void) {
  const { t } = useTranslation();
  const [reason, setReason] = useState('');
  const isOnSale = status === 'ACTIVE';
  return {
    field: {
      label: t(isOnSale ? 'caReasonPause' : 'caReasonResume'),
      hint: t('minChars', { count: SHORTEST_REASON }),
      value: reason,
      onChangeText: setReason,
    },
    label: t(isOnSale ? 'caPauseSales' : 'caResumeSales'),
    question: t(isOnSale ? 'cdConfirmPause' : 'cdConfirmResume'),
    icon: isOnSale ? ('pause' as const) : ('play' as const),
    variant: isOnSale ? ('danger' as const) : ('primary' as const),
    disabled: reason.trim().length < SHORTEST_REASON,
    // The reason is cleared only after the call succeeds; a failure goes to the caller and leaves
    // the text for another try.
    run: async () => {
      onChanged(await CarrierWorkspaceApi.setProductActive(id, !isOnSale, reason.trim()));
      setReason('');
    },
  };
}
