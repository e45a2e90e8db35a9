import type { OfferRecord } from '@/core/domain/purchaseRecords';

/** Decides between a car and a shield beside a product. Some insurers sell motor cover under a line of their own. */
export function isMotor(offer: OfferRecord | null | undefined, title: string | null | undefined): boolean {
  return (
    offer?.product?.line_code?.toUpperCase() === 'MOTOR' || /motor|auto|véhicule|vehicle/i.test(title ?? '')
  );
}
