import { useState } from 'react';
import { useSession } from '@/core/session';
import type { Network } from './NetworkTiles';
import { isPayerPhone } from './payerPhone';

const NOTHING = { details: false, terms: false };

/** Who pays and by which operator, and what they have agreed to for this price. */
export function usePayForm(totalMinor: number | null) {
  const [phone, setPhone] = useState(() => useSession.getState().bootstrap?.user?.phone_e164 ?? '');
  const [network, setNetwork] = useState<Network>('mtn_momo');
  const [agreed, setAgreed] = useState({ totalMinor, to: NOTHING });
  // The price may change while the screen is open. Another price needs another yes.
  const to = agreed.totalMinor === totalMinor ? agreed.to : NOTHING;
  return {
    phone,
    setPhone,
    network,
    setNetwork,
    agreed: to,
    toggle: (what: keyof typeof NOTHING) => setAgreed({ totalMinor, to: { ...to, [what]: !to[what] } }),
    isReady: isPayerPhone(phone) && to.details && to.terms,
  };
}

export type PayForm = ReturnType<typeof usePayForm>;
