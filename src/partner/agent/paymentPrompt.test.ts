import type { SaleRecord } from '@/core/api/agent';
import { json, testServer } from '@/core/testServer';
import { memoryPhone } from '@/platform/memoryPhone';
import { askClientToPay, giveUpSale } from './paymentPrompt';

const server = testServer();
const UNPAID: SaleRecord = { id: 'sale-1', status: 'QUOTED', payment_status: 'NOT_REQUESTED' };
const ASKED: SaleRecord = { ...UNPAID, payment_status: 'PENDING_CLIENT' };
const REFUSED: SaleRecord = { ...UNPAID, payment_status: 'DECLINED' };

/**
 * Distinct keys, not requests: a repeat under the same key adds nothing, so a length of 2 means
 * that a really new request went out.
 */
const keys = () => [
  ...new Set(
    server.sent
      .filter(({ method }) => method === 'POST')
      .map(({ headers }) => headers.get('Idempotency-Key')),
  ),
];

/** An agent at the sale; `reads` is what the server then says of it, null when it cannot be reached. */
function atSale() {
  const screen = { sale: UNPAID, failed: false };
  return {
    screen,
    press: async (answer: SaleRecord | 'lost' | 'too many', reads: SaleRecord | null = UNPAID) => {
      // A POST gets the answer of the press, any other call gets the sale as it then stands.
      server.answer = ({ method }) => {
        const sale = method === 'POST' ? answer : reads;
        if (sale === 'too many') return new Response('', { status: 429 });
        return sale && sale !== 'lost' ? json(sale) : new Response('', { status: 500 });
      };
      const show = (sale: SaleRecord) => {
        screen.sale = sale;
      };
      screen.failed = await askClientToPay(screen.sale, show).then(
        () => false,
        () => true,
      );
    },
  };
}

test('a second press after a lost answer is the same request while the sale has not moved', async () => {
  const { screen, press } = atSale();
  await press('lost');
  expect(screen).toEqual({ sale: UNPAID, failed: true });
  // Too many requests is no refusal: the open request must survive it, or the next press would go
  // out under a second key.
  await press('too many');
  await press(ASKED);
  expect(screen).toEqual({ sale: ASKED, failed: false });
  expect(keys()).toHaveLength(1);
});

test('where the answer does not say how the payment stands, the sale itself does', async () => {
  const { screen, press } = atSale();
  const bare = { id: 'sale-1', status: 'QUOTED' };
  await press(bare);
  expect(screen).toEqual({ sale: UNPAID, failed: true });
  // The sale is read before an open request is repeated; when that fails, the press ends without
  // sending anything.
  await press(bare, null);
  expect(screen.failed).toBe(true);
  await press(ASKED);
  expect(keys()).toHaveLength(1);
  screen.sale = UNPAID;
  await press(bare, ASKED);
  expect(screen).toEqual({ sale: ASKED, failed: false });
});

test('a client who refuses once more can be asked again, also where no answer says how the payment stands', async () => {
  const { screen, press } = atSale();
  const bare = { id: 'sale-1', status: 'QUOTED' };
  screen.sale = REFUSED;
  await press(bare, REFUSED);
  expect(screen.failed).toBe(true);
  // The first press has nothing open before it, so an unchanged DECLINED proves nothing. On the
  // repeat the same DECLINED counts as the client's answer and closes the request, which gives the
  // third press a new key.
  await press(bare, REFUSED);
  expect(screen).toEqual({ sale: REFUSED, failed: false });
  expect(keys()).toHaveLength(1);
  await press(bare, ASKED);
  expect(keys()).toHaveLength(2);
});

test('nothing goes out for a request that has arrived after all, and the next one is new', async () => {
  const { screen, press } = atSale();
  await press('lost', null);
  // The sale went from NOT_REQUESTED to DECLINED, so the lost request did arrive. The agent
  // pressed on an outdated screen and is shown the sale instead.
  await press(ASKED, REFUSED);
  expect(screen).toEqual({ sale: REFUSED, failed: false });
  expect(keys()).toHaveLength(1);
  await press(ASKED, REFUSED);
  expect(keys()).toHaveLength(2);
});

test('nobody is asked to pay for a sale that the phone cannot lead back to', async () => {
  const { screen, press } = atSale();
  // The request is noted on the phone before it is sent, so a failed write stops the press.
  memoryPhone.failNext('secureItems.set');
  await press(ASKED);
  expect(screen.failed).toBe(true);
  expect(keys()).toEqual([]);
});

test('a sale whose last request may still reach the client is not given up', async () => {
  const { screen, press } = atSale();
  await press('lost');
  await expect(giveUpSale(screen.sale, () => {})).rejects.toMatchObject({
    code: 'PAYMENT_REQUEST_UNANSWERED',
  });
  // An answer that states the payment closes the open request, and after that the sale can be
  // given up.
  await press(REFUSED);
  server.answer = () => json(REFUSED);
  expect(await giveUpSale(screen.sale, () => {})).toBe(true);
});

test.each([
  ['refused', REFUSED, true],
  ['about to be paid, which the screen does not show yet', ASKED, false],
])('a sale that is %s', async (_, now, canBeGivenUp) => {
  server.answer = () => json(now);
  const shown: SaleRecord[] = [];
  expect(await giveUpSale(UNPAID, (sale) => shown.push(sale))).toBe(canBeGivenUp);
  // The fresh sale is shown in both cases, also when giving up is turned down.
  expect(shown).toEqual([now]);
});
