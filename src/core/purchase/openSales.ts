import type { PaymentState } from '../api/agent';
import { noteChange } from '../changes';
import { inTurn } from '../inTurn';
import { orTellPerson } from '../secureJson';
import { useSession } from '../session';
import { wholeJson } from '../wholeJson';

export interface OpenSale {
  readonly id: string;
  readonly product?: string | null;
  readonly customer_id?: string;
  /** A request to pay that the server has not clearly answered, and how the sale stood before it. */
  readonly asked?: { readonly key: string; readonly before: PaymentState };
  /** Since when its policy is known to be issued and is not listed, by the server's time. */
  readonly issuedSince?: number;
}

type Sales = readonly OpenSale[];

const oneByOne = inTurn();
const notes = wholeJson<Record<string, Sales>>('velmora.open_sales');
const read = async () => (await notes.find()) ?? {};
/** Two agents can share a phone, and one agent can have two employers. */
const membership = () => useSession.getState().activeWorkspace?.membership_id ?? '';

const change = (edit: (sales: Sales) => Sales): Promise<void> => {
  const owner = membership();
  return oneByOne(async () => {
    const { [owner]: sales = [], ...all } = await read();
    const edited = edit(sales);
    if (edited === sales) return;
    await notes.write({ ...all, [owner]: edited });
    if (edited.length !== sales.length) noteChange('sales');
  });
};

const find = (sales: Sales, id: string) => sales.find((sale) => sale.id === id);
const without = (sales: Sales, id: string) =>
  find(sales, id) ? sales.filter((sale) => sale.id !== id) : sales;

const note = (id: string, facts: Partial<OpenSale>) =>
  change((sales) => sales.map((sale) => (sale.id === id ? { ...sale, ...facts } : sale)));

/**
 * The sales that an agent has begun and that are neither issued nor given up, the latest first. They outlast a
 * restart and signing out: a client who is sold the same twice pays twice.
 */
export const OpenSales = {
  list: (): Promise<Sales> => {
    const owner = membership();
    return orTellPerson(oneByOne(async () => (await read())[owner] ?? []));
  },
  /** Adds to what is known of the sale. Fails when the phone cannot keep it. */
  keep: (sale: OpenSale): Promise<void> =>
    orTellPerson(change((sales) => [{ ...find(sales, sale.id), ...sale }, ...without(sales, sale.id)])),
  /** The server has clearly answered the request to pay. */
  answered: (id: string): Promise<void> => note(id, { asked: undefined }),
  issued: (id: string, issuedSince: number): Promise<void> => note(id, { issuedSince }),
  forget: (id: string): Promise<void> => change((sales) => without(sales, id)),
};
