import { useState } from 'react';
import { normalizeCameroonPhone } from '@/auth/phone';
import { useSession } from '@/core/session';
import { useFieldErrors } from '@/forms/useFieldErrors';
import { useTranslation } from '@/i18n/useTranslation';
import type { Network } from './NetworkTiles';
import { isOfAnother, isPayerPhone, networkOf } from './payerPhone';

const NOTHING = { details: false, terms: false };

/** Who pays and by which operator, and what they have agreed to for this price. */
export function usePayForm(totalMinor: number | null) {
  const { t } = useTranslation();
  const [typed, setTyped] = useState(() => useSession.getState().bootstrap?.user?.phone_e164 ?? '');
  const [chosen, choose] = useState<Network | null>(null);
  const [agreed, setAgreed] = useState({ totalMinor, to: NOTHING });
  // The price may change while the screen is open. Another price needs another yes.
  const to = agreed.totalMinor === totalMinor ? agreed.to : NOTHING;
  const phone = normalizeCameroonPhone(typed);
  const network = chosen ?? networkOf(phone) ?? 'mtn_momo';
  const phoneError = isPayerPhone(phone) ? undefined : t('coPhoneInvalid');
  const { errors, isValid } = useFieldErrors(() => ({
    phone: phoneError,
    details: to.details ? undefined : t('requiredToContinue'),
    terms: to.terms ? undefined : t('requiredToContinue'),
  }));
  return {
    /** The number as it is sent. */
    phone,
    typed,
    setTyped,
    network,
    setNetwork: (next: Network) => {
      if (next !== network && isOfAnother(phone, next)) setTyped('');
      choose(next);
    },
    agreed: to,
    toggle: (what: keyof typeof NOTHING) => setAgreed({ totalMinor, to: { ...to, [what]: !to[what] } }),
    errors: { ...errors, phone: typed ? phoneError : errors.phone },
    isValid,
  };
}

export type PayForm = ReturnType<typeof usePayForm>;
