import type { Call } from '../http';

/** What the workspace may see: customers their own records, partners those of the customers they serve. */
export function mine<T extends { readonly customer_id: string }>(call: Call, records: readonly T[]): T[] {
  const { role_code, customer_id } = call.var.workspace;
  return records.filter((record) => role_code !== 'CUSTOMER' || record.customer_id === customer_id);
}

export const newestFirst = <T extends { readonly created_at: string }>(records: readonly T[]): T[] =>
  [...records].sort((a, b) => b.created_at.localeCompare(a.created_at));
