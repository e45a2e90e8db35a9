import type { CarrierWorkItem } from '@/core/api/carrier';

const OPEN = ['REQUESTED', 'CARRIER_REVIEW', 'PENDING'];

export const isDecidable = ({ status }: CarrierWorkItem): boolean => OPEN.includes(status ?? '');

/** What somebody may do with a case: what the case itself allows, else what their role does. */
export function issuanceRights(item: CarrierWorkItem, mayDecide: boolean) {
  const may = (action: string) => isDecidable(item) && (item.capabilities?.includes(action) ?? mayDecide);
  return { approve: may('approve'), reject: may('reject') };
}
