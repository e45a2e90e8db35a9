import { existing } from '../apiError';
import type { SentList } from '../domain/json';
import { allPages } from '../page';
import { api, apiPage } from '../request';
import { path, post, put } from './calls';
import type { PolicyRecord } from './policies';

/** Where the sticker or card of a policy is on its way to the customer. */
export interface DeliveryRecord extends Partial<DeliveryAddress> {
  id: string;
  tracking_code?: string | null;
  status?: string | null;
  timeline?: SentList<{ label?: string | null; complete?: boolean | null }>;
}

export interface DeliveryAddress {
  recipient_name: string;
  phone_e164: string;
  address_line: string;
  city: string;
}

/** The customer's own policies as cards, and the stickers on their way. */
export const WalletApi = {
  list: (page = 1) => apiPage<PolicyRecord>('/mobile/wallet', page),
  all: (maxPages = 5): Promise<PolicyRecord[]> => allPages(WalletApi.list, maxPages),
  policy: (id: string) => api<PolicyRecord | null>(path`/mobile/wallet/policies/${id}`).then(existing),
  delivery: (id: string) => api<DeliveryRecord>(path`/mobile/deliveries/${id}`),
  updateAddress: (id: string, address: DeliveryAddress) =>
    put(path`/mobile/deliveries/${id}/address`, address, { changes: 'deliveries' }),
  confirmDelivery: (id: string, otp: string) =>
    post<{ status?: string | null }>(
      path`/mobile/deliveries/${id}/confirm`,
      { otp },
      { changes: 'deliveries' },
    ),
};
