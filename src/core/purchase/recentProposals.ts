import { plainItems } from '@/platform/plainItems';
import { parseJson } from '../domain/json';
import { inTurn } from '../inTurn';

const ITEM = 'velmora.recent_proposals';
const MAX_IDS = 25;

const oneByOne = inTurn();

async function read(): Promise<string[]> {
  const ids = parseJson((await plainItems.get(ITEM).catch(() => null)) ?? '');
  return Array.isArray(ids) ? ids.filter((id) => typeof id === 'string') : [];
}

/** The ids of the proposals made on this phone, the latest first. A convenience: nothing here ever fails. */
export const RecentProposals = {
  list: (): Promise<string[]> => oneByOne(read),
  add: (id: string): Promise<void> =>
    oneByOne(async () => {
      const others = (await read()).filter((other) => other !== id);
      await plainItems.set(ITEM, JSON.stringify([id, ...others].slice(0, MAX_IDS))).catch(() => {});
    }),
  clear: (): Promise<void> => oneByOne(() => plainItems.remove(ITEM).catch(() => {})),
};
