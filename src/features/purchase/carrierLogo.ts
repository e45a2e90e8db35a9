import type { CarrierRecord } from '@/core/domain/purchaseRecords';

interface Carried {
  carrier_logo_url?: string | null;
  carrier?: Pick<CarrierRecord, 'logo_url' | 'logo' | 'party'> | null;
}

const secureAddress = (address: unknown) =>
  typeof address === 'string' && /^https:\/\//i.test(address) ? address : null;

/** The insurer's logo as an offer or a quote names it. An address that is not https is never used. */
export function carrierLogo({ carrier_logo_url, carrier }: Carried): string | null {
  const party = carrier?.party;
  return (
    secureAddress(carrier_logo_url) ??
    secureAddress(carrier?.logo_url ?? carrier?.logo ?? party?.logo_url ?? party?.logo)
  );
}
