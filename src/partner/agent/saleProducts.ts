import type { CopyKey } from '@/i18n/en';

/** What an agent sells on the spot. The server knows each product by its English name. */
export const SALE_PRODUCTS: readonly { value: string; label: CopyKey }[] = [
  { value: 'Motor Third Party', label: 'agMotorThirdParty' },
  { value: 'Motor Comprehensive', label: 'agMotorComprehensive' },
  { value: 'Travel', label: 'catTravel' },
  { value: 'Health', label: 'catHealth' },
];
