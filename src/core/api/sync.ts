import type { OfflineOperation } from '../offlineQueue';
import { post } from './calls';

/** What has waited on the phone for a connection. */
export const SyncApi = {
  /** Status 409 is the server's word for a conflict with a newer state. */
  apply: ({ tenant_id, changes, refusal, ...operation }: OfflineOperation) =>
    post('/mobile/sync/operations', operation, {
      timeoutMs: 30000,
      changes,
      tenant: tenant_id,
    }),
};
