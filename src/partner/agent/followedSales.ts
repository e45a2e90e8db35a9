import { AgentApi, type SaleRecord } from '@/core/api/agent';
import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import { DAY_MS } from '@/core/domain/dates';
import { isNotFound } from '@/core/domain/errors';
import { type OpenSale, OpenSales } from '@/core/purchase/openSales';
import { serverNow } from '@/core/serverTime';
import { useSession } from '@/core/session';
import { lineOfProduct } from '../saleProducts';
import { isOfKind } from './earlierCover';
import { saleStage } from './saleStage';

export type FollowedSale = OpenSale & Partial<SaleRecord>;

/** Without an answer the sale still needs her. */
type Answer = SaleRecord | 'gone' | null;

const askFor = ({ id }: OpenSale, tenant?: string): Promise<Answer> =>
  AgentApi.sale(id, tenant).catch((error) => (isNotFound(error) ? 'gone' : null));

const isIssued = (now: Answer): now is SaleRecord => now !== null && now !== 'gone' && saleStage(now).issued;

/**
 * The sales that still need the agent, all or one client's, with what the server says of them. Those that are over
 * leave her list.
 */
export async function followedSales(customerId?: string): Promise<FollowedSale[]> {
  const isWanted = ({ customer_id }: OpenSale) => !customerId || customer_id === customerId;
  // Another employer's server knows none of them.
  const tenant = useSession.getState().activeWorkspace?.tenant_id;
  // Whose a sale is that was noted without its client, only the server can tell.
  const open = (await OpenSales.list()).filter((sale) => !sale.customer_id || isWanted(sale));
  const answers = await Promise.all(open.map((sale) => askFor(sale, tenant)));
  // Until its policy is listed as this client's, only its sale keeps them from paying for another one. That may come late
  // or never, as where the list is closed to her: a day is enough to know of it.
  const book = answers.some(isIssued) ? await AgentWorkspaceApi.policies().catch(() => []) : [];
  const time = serverNow();
  const isKnown = ({ policy_id }: SaleRecord, { customer_id, product, issuedSince }: OpenSale) => {
    const kind = { customerId: customer_id, line: lineOfProduct(product) };
    const isListed = book.some(
      (policy) => policy.id === policy_id && (!customer_id || isOfKind(policy, kind)),
    );
    return isListed || (time ?? 0) - (issuedSince ?? Infinity) > DAY_MS;
  };

  const followed: FollowedSale[] = [];
  for (const [index, sale] of open.entries()) {
    const now = answers[index] ?? null;
    if (now === 'gone' || (isIssued(now) && isKnown(now, sale))) {
      await OpenSales.forget(sale.id).catch(() => {});
      continue;
    }
    if (isIssued(now) && !sale.issuedSince && time) await OpenSales.issued(sale.id, time).catch(() => {});
    followed.push({ ...now, ...sale });
  }
  return followed.filter(isWanted);
}
