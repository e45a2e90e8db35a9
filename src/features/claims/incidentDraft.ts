import { path } from '@/core/api/calls';
import type { ClaimIncident } from '@/core/api/claims';
import { useResilience } from '@/core/connectivity';
import { type NewOperation, type OfflineOperation, OfflineVault } from '@/core/offlineQueue';
import type { Origin } from '@/core/vault';
import { translateNow } from '@/i18n/translate';

const addressOf = (claimId: string) => path`/mobile/claims/${claimId}/incident`;

/** What the server refused waits for the person, not for a connection. */
const isDraftOf =
  (claimId: string) =>
  ({ method, path: address, state }: OfflineOperation) =>
    method === 'PUT' && address === addressOf(claimId) && state !== 'CONFLICT';

/** An incident record that was changed without a connection and waits for one. */
export const IncidentDraft = {
  async find(claimId: string): Promise<ClaimIncident | null> {
    const queue = await OfflineVault.list();
    return (queue.find(isDraftOf(claimId))?.payload as ClaimIncident | undefined) ?? null;
  },

  async keep(claimId: string, incident: ClaimIncident, origin: Origin): Promise<void> {
    const operation: NewOperation = {
      kind: 'DRAFT',
      resource: translateNow('incidentDraftName'),
      resource_id: claimId,
      method: 'PUT',
      path: addressOf(claimId),
      payload: incident,
      changes: 'claims',
    };
    await OfflineVault.enqueue(operation, origin);
    await useResilience.getState().hydrate();
  },

  /** After a newer record has reached the server, which the draft would undo. */
  async drop(claimId: string): Promise<void> {
    const isOld = isDraftOf(claimId);
    if (!(await OfflineVault.list()).some(isOld)) return;
    await OfflineVault.update((queue) => queue.filter((operation) => !isOld(operation)));
    await useResilience.getState().hydrate();
  },
};
