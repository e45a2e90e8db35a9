import { AgentWorkspaceApi, type NewClient } from '@/core/api/agentWorkspace';
import { ApiError } from '@/core/apiError';
import { type NewOperation, type OfflineOperation, OfflineVault } from '@/core/offlineQueue';
import { TokenVault } from '@/core/vault';

/** A conflict waits for the agent's decision, not for a connection. */
const isWaiting = (queue: readonly OfflineOperation[], { path, payload }: NewOperation) =>
  queue.some(
    (waiting) =>
      waiting.state !== 'CONFLICT' &&
      waiting.path === path &&
      JSON.stringify(waiting.payload) === JSON.stringify(payload),
  );

/**
 * Gives the new client's id, or null without a connection: then the registration waits on this phone, once.
 * `resource` is what the list of waiting actions calls it.
 */
export async function registerClient(client: NewClient, resource: string): Promise<string | null> {
  const origin = await TokenVault.origin();
  try {
    return (await AgentWorkspaceApi.createClient(client)).id;
  } catch (error) {
    if (!(error instanceof ApiError && error.status === 0)) throw error;
  }
  const operation: NewOperation = {
    kind: 'MUTATION',
    resource,
    method: 'POST',
    path: '/mobile/partner/agent/clients',
    payload: { ...client },
    changes: 'clients',
  };
  if (!isWaiting(await OfflineVault.list(), operation)) await OfflineVault.enqueue(operation, origin);
  return null;
}
