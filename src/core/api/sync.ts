import { api } from '../request';
import { post } from './calls';

/** A write that waits on the phone until there is a connection, in the form in which the server takes it. */
export interface OfflineOperation {
  readonly id: string;
  readonly kind: 'MUTATION' | 'DRAFT';
  /** Names it to the user. */
  readonly resource: string;
  readonly resource_id?: string;
  readonly method: string;
  readonly path: string;
  readonly payload: Readonly<Record<string, unknown>>;
  readonly state: 'PENDING' | 'SYNCING' | 'FAILED' | 'CONFLICT';
  readonly attempts: number;
  readonly created_at: string;
  readonly updated_at: string;
  readonly error_code?: string;
}

export const SyncApi = {
  status: () => api<unknown>('/mobile/sync/status'),
  /** Status 409 is the server's word for a conflict with a newer state. */
  apply: (operation: OfflineOperation) => post('/mobile/sync/operations', operation, { timeoutMs: 30000 }),
};
