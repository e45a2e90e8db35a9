import { AgentApi } from '@/core/api/agent';
import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import { AppError } from '@/core/apiError';
import { orClosed } from '@/core/domain/errors';
import { inTurn } from '@/core/inTurn';
import { OpenSales } from '@/core/purchase/openSales';
import { serverNow } from '@/core/serverTime';
import { lineOfProduct } from '../saleProducts';
import { type EarlierCover, earlierCover } from './earlierCover';
import { followedSales } from './followedSales';

interface NewSale {
  readonly customer_id: string;
  readonly product: string;
  readonly payment_phone_e164: string;
}

/** What the client might pay for a second time. */
export type SoldAlready = 'open sale' | EarlierCover;

// Whoever leaves a slow form and sells on another must be asked about what the first one is about to sell.
const turns = new Map<string, ReturnType<typeof inTurn>>();

const keyOf = (earlier: SoldAlready) => (earlier === 'open sale' ? earlier : earlier.policy.id);

/**
 * Begins a sale and gives its id; null when the agent would rather not sell the client the same twice. `renewalOf` is
 * the policy from which she began. Her answer may take its time: meanwhile the client can be sold to from another form.
 */
export async function sellCover(
  sale: NewSale,
  renewalOf: string | undefined,
  maySell: (earlier: SoldAlready) => Promise<boolean>,
): Promise<string | null> {
  const { customer_id, product } = sale;
  const line = lineOfProduct(product);
  const turn = turns.get(customer_id) ?? inTurn();
  turns.set(customer_id, turn);
  const agreed = new Set<string>();
  const begin = async (): Promise<{ id: string } | { earlier: SoldAlready }> => {
    const open = await followedSales(customer_id);
    const isOpen = open.some((earlier) => lineOfProduct(earlier.product) === line);
    if (isOpen && !agreed.has('open sale')) return { earlier: 'open sale' };
    // After the sales: one of them may have become a policy just now.
    const policies = await AgentWorkspaceApi.policies().catch(orClosed);
    const earlier = earlierCover(policies, { customerId: customer_id, line, renewalOf }, serverNow());
    if (earlier && !agreed.has(keyOf(earlier))) return { earlier };

    const id = (await AgentApi.createSale(sale))?.id;
    if (!id) throw new AppError('REQUEST_FAILED');
    await OpenSales.keep({ id, customer_id, product });
    return { id };
  };

  for (;;) {
    const outcome = await turn(begin);
    if ('id' in outcome) return outcome.id;
    if (!(await maySell(outcome.earlier))) return null;
    agreed.add(keyOf(outcome.earlier));
  }
}
