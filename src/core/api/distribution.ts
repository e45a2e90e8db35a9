import type { SentList } from '../domain/json';
import type { LocalizedValue } from '../domain/text';
import { apiList } from '../request';

export interface SellableProduct {
  product_id: string;
  name?: LocalizedValue;
  line_code?: string | null;
  sellable?: boolean | null;
  carrier_name?: string | null;
  commission_basis_points?: number | null;
  requires_carrier_approval?: boolean | null;
  /** Why it may not be sold. */
  reasons?: SentList<string>;
}

/** The products that a partner may sell. */
export const DistributionApi = {
  /** Also the products that this partner may not sell, with the reasons. */
  catalogue: () => apiList<SellableProduct>('/distribution/catalogue?include_blocked=1'),
};
