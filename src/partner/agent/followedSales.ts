import { AgentApi, type SaleRecord } from '@/core/api/agent';
import { isNotFound } from '@/core/domain/errors';
import { type OpenSale, OpenSales } from '@/core/purchase/openSales';
import { useSession } from '@/core/session';
import { saleStage } from './saleStage';

export type FollowedSale = OpenSale & Partial<SaleRecord>;

/** Null when the sale has become a policy, or the server no longer knows it. Without an answer it stays. */
async function follow(sale: OpenSale, tenant?: string): Promise<FollowedSale | null> {
  const now = await AgentApi.sale(sale.id, tenant).catch((error) => (isNotFound(error) ? 'gone' : null));
  if (now !== 'gone' && !(now && saleStage(now).issued)) return { ...now, ...sale };
  await OpenSales.forget(sale.id).catch(() => {});
  return null;
}

/** The sales that still need the agent, with what the server says of them. Those that are over leave her list. */
export async function followedSales(): Promise<FollowedSale[]> {
  // Another employer's server knows none of them.
  const tenant = useSession.getState().activeWorkspace?.tenant_id;
  const open = await OpenSales.list();
  const followed = await Promise.all(open.map((sale) => follow(sale, tenant)));
  return followed.filter((sale) => sale !== null);
}
