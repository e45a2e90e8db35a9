/*
 * Narrows a list of records to what a workspace may read, going by the role code and, for
 * partners, by the clients of its tenant.
 */
import type { WorkspaceMembership } from '@/core/sessionTypes';
import type { Call } from '../http';
import { clientsOf } from './clients';

export function partnerOf({ role_code }: WorkspaceMembership): 'agent' | 'broker' | null {
  // The ending is tested before the beginning, so a code such as BROKER_AGENT counts as an agent.
  if (role_code.endsWith('AGENT')) return 'agent';
  return role_code.startsWith('BROKER') ? 'broker' : null;
}

/** What the workspace may see: customers their own records, agents and brokers those of their clients. */
export function mine<T extends { readonly customer_id: string }>(call: Call, records: readonly T[]): T[] {
  const { box, workspace } = call.var;
  if (workspace.role_code === 'CUSTOMER') {
    return records.filter(({ customer_id }) => customer_id === workspace.customer_id);
  }
  // Roles outside customer and partner get the whole list, copied so that sorting it leaves the
  // source in order.
  if (!partnerOf(workspace)) return [...records];
  const served = new Set(clientsOf(box, workspace.tenant_id).map(({ id }) => id));
  return records.filter(({ customer_id }) => served.has(customer_id));
}

export const newestFirst = <T extends { readonly created_at: string }>(records: readonly T[]): T[] =>
  [...records].sort((a, b) => b.created_at.localeCompare(a.created_at));
