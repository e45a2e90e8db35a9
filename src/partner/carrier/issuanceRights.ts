import type { CarrierWorkItem } from '@/core/api/carrier';
import { listOf } from '@/core/domain/json';

const OPEN = ['REQUESTED', 'CARRIER_REVIEW', 'PENDING'];

export const isDecidable = ({ status }: CarrierWorkItem): boolean => OPEN.includes(status ?? '');

/** What somebody may do with a case: what the case itself allows, else what their role does. */
export function issuanceRights(item: CarrierWorkItem, mayDecide: boolean) {
  const { capabilities } = item;
  const may = (action: string) =>
    isDecidable(item) && (capabilities == null ? mayDecide : listOf(capabilities).includes(action));
  return { approve: may('approve'), reject: may('reject') };
}
