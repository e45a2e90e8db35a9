import { AgentApi, type SaleRecord } from '@/core/api/agent';
import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import { isNotFound } from '@/core/domain/errors';
import { type OpenSale, OpenSales } from '@/core/purchase/openSales';
import { useSession } from '@/core/session';
import { saleStage } from './saleStage';

export type FollowedSale = OpenSale & Partial<SaleRecord>;

/** Without an answer the sale still needs her. */
type Answer = SaleRecord | 'gone' | null;

const askFor = ({ id }: OpenSale, tenant?: string): Promise<Answer> =>
  AgentApi.sale(id, tenant).catch((error) => (isNotFound(error) ? 'gone' : null));

const isIssued = (now: Answer): now is SaleRecord => now !== null && now !== 'gone' && saleStage(now).issued;

/** The sales that still need the agent, with what the server says of them. Those that are over leave her list. */
export async function followedSales(): Promise<FollowedSale[]> {
  // Another employer's server knows none of them.
  const tenant = useSession.getState().activeWorkspace?.tenant_id;
  const open = await OpenSales.list();
  const answers = await Promise.all(open.map((sale) => askFor(sale, tenant)));
  // A policy may be listed late: until then only its sale keeps the client from paying for another one.
  const book = answers.some(isIssued) ? await AgentWorkspaceApi.policies().catch(() => []) : [];
  const isListed = ({ policy_id }: SaleRecord) => !policy_id || book.some(({ id }) => id === policy_id);

  const followed: FollowedSale[] = [];
  for (const [index, sale] of open.entries()) {
    const now = answers[index] ?? null;
    if (now === 'gone' || (isIssued(now) && isListed(now))) await OpenSales.forget(sale.id).catch(() => {});
    else followed.push({ ...now, ...sale });
  }
  return followed;
}
