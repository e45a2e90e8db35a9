/*
 * Runs the renewal hook in a small router app against a test server, with time moved by hand. A
 * bare screen publishes what the hook last returned in `shown`, while the number of POST requests
 * tells how often a price was asked for. The tests cover expiry, a wrong clock, a failed price and
 * an answer that comes too late.
 */
import { act } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { json, testServer } from '@/core/testServer';
import { RenewalFlow } from './renewalFlow';
import { useRenewal } from './useRenewal';

const server = testServer();
const HOUR = 3_600_000;
/**
 * Offer ids end in the quote's id, so "other-old" and "other-new" are the same insurer in two
 * quotes. Negative hours make a quote that has expired on arrival.
 */
const quote = (id: string, hours: number) => ({
  quote: { id, expires_at: new Date(Date.now() + hours * HOUR).toISOString() },
  offers: ['own', 'other'].map((carrier_id) => ({ id: `${carrier_id}-${id}`, carrier_id })),
});
const asked = () => server.sent.filter(({ method }) => method === 'POST').length;

let shown: ReturnType<typeof useRenewal>;
function Start() {
  shown = useRenewal('P', { renews: true });
  return null;
}
const settle = () => act(() => jest.advanceTimersByTimeAsync(1_000));

// The flow is held in a module variable and outlives a test. Left uncleared, the next one could
// open with a policy and price already in hand.
beforeEach(() => {
  RenewalFlow.clear();
  server.answer = ({ address, method }) =>
    json(method === 'POST' ? quote('new', 48) : { id: address.at(-1) });
});

test('a price that ran out while the person was elsewhere is asked for anew, with the insurer they chose', async () => {
  RenewalFlow.start({ id: 'P' }, quote('old', 1));
  RenewalFlow.update({ selectedOfferId: 'other-old' });
  renderRouter({ index: Start, elsewhere: () => null });
  await settle();
  expect(asked()).toBe(0);

  // The first screen stays mounted but loses focus. Its price had one hour left and two go by, yet
  // nothing is asked until the person comes back.
  act(() => router.push('/elsewhere' as '/'));
  await act(() => jest.advanceTimersByTimeAsync(2 * HOUR));
  expect(asked()).toBe(0);
  act(() => router.back());
  await settle();
  expect(asked()).toBe(1);
  expect(shown.result?.quote.id).toBe('new');
  expect(RenewalFlow.get('P')?.selectedOfferId).toBe('other-new');
});

test('a phone whose clock is days ahead asks once', async () => {
  // The new quote is five hours past its end at once. The second settle gives a repeated request
  // time to show up, should the hook ask in a loop.
  server.answer = ({ method }) => json(method === 'POST' ? quote('new', -5) : { id: 'P' });
  renderRouter({ index: Start });
  await settle();
  await settle();
  expect(asked()).toBe(1);
  expect(shown).toMatchObject({ isExpired: true, result: { quote: { id: 'new' } } });
});

test('a price without a quote is not kept, and can be asked for again', async () => {
  server.answer = ({ method }) => json(method === 'POST' ? { offers: [] } : { id: 'P' });
  const app = renderRouter({ index: Start });
  await settle();
  expect(shown).toMatchObject({ result: null, busy: false, error: { code: 'QUOTE_NOT_LOADED' } });
  app.unmount();

  // The policy is still held but without a price, so a new mount asks again, free of the error
  // that stopped the old one.
  server.answer = ({ method }) => json(method === 'POST' ? quote('new', 48) : { id: 'P' });
  renderRouter({ index: Start });
  await settle();
  expect(shown.result?.quote.id).toBe('new');
});

test('a late price does not end up in the renewal of another policy', async () => {
  let answer = (_: Response) => {};
  server.answer = () => new Promise((resolve) => (answer = resolve));
  RenewalFlow.start({ id: 'P' }, null);
  renderRouter({ index: Start });
  await settle();
  expect(asked()).toBe(1);
  // Q takes the place of P while the request is open. The hook still shows the answer on its own
  // screen, but finds no draft for P to write it to.
  RenewalFlow.start({ id: 'Q' }, null);
  answer(json(quote('new', 48)));
  await settle();
  expect(shown.result?.quote.id).toBe('new');
  expect(RenewalFlow.get('Q')).toMatchObject({ result: null });
});
