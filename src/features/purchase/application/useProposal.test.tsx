/*
 * Mounts the hook in a bare route and drives it with fake time and a scripted server. The tests
 * cover when a proposal counts as free of a payment, how failed loads recover and that the payment
 * is asked for without waiting for the proposal.
 */
import { act } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { json, testServer } from '@/core/testServer';
import { useProposal } from './useProposal';

const server = testServer();
/**
 * Holds the hook's latest result, renewed at each render, so the tests can read it and call its
 * methods from outside.
 */
let shown: ReturnType<typeof useProposal> | undefined;

function Application() {
  shown = useProposal('A');
  return null;
}

test('an application is free to be paid or withdrawn only while it is known that nobody is paying it', async () => {
  // Scripts only the purchase address; the payment list stays empty and the proposal stays
  // APPROVED. The response is made anew for each request.
  const answer = (purchase: () => Response | Promise<Response>) => {
    server.answer = ({ address }) => {
      if (address.includes('/purchases/')) return purchase();
      return json(address.startsWith('/mobile/payments') ? [] : { id: 'A', status: 'APPROVED' });
    };
  };
  // Lets pending requests and the renders that follow them finish on the fake clock.
  const settle = () => act(() => jest.advanceTimersByTimeAsync(1_000));
  const seen: unknown[] = [];
  // Asks for the payment again, waits, then records both flags as a pair.
  const look = async () => {
    void act(() => void shown?.money.reload());
    await settle();
    seen.push([shown?.isFree, shown?.mayBeFree]);
  };

  // A 404 means that there is no purchase, which is an answer and not an error: both flags are
  // true.
  answer(() => json({}, 404));
  renderRouter({ index: Application });
  await settle();
  await look();
  // A 403 leaves it unknown whether somebody is paying, so both flags turn false.
  answer(() => json({}, 403));
  await look();
  // Tried again on a line that hangs.
  answer(() => new Promise(() => {}));
  // While this request hangs, the earlier error no longer counts: mayBeFree is true again, but
  // isFree waits for the answer.
  await look();
  expect(seen).toEqual([
    [true, true],
    [false, false],
    [false, true],
  ]);
});

test('a first load that failed is tried again by itself', async () => {
  server.answer = () => json({}, 500);
  renderRouter({ index: Application });
  // Long enough for the first load to give up, as the next line confirms: no longer loading, and
  // still no proposal.
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect([shown?.loading, shown?.proposal]).toEqual([false, undefined]);
  server.answer = () => json({ id: 'A', status: 'UNDER_REVIEW' });
  // One interval of the hook's own check; nothing in the test calls reload.
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  expect(shown?.proposal?.id).toBe('A');
});

test('after a first load without a network, trying again also asks whether somebody is paying', async () => {
  server.answer = () => json({}, 500);
  renderRouter({ index: Application });
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  server.answer = ({ address }) =>
    address.startsWith('/proposals/') ? json({ id: 'A', status: 'APPROVED' }) : json({}, 404);
  // A single reload of the hook must also repeat the payment request, which failed along with the
  // proposal.
  void act(() => void shown?.reload());
  await act(() => jest.advanceTimersByTimeAsync(1_000));
  expect([shown?.proposal?.id, shown?.money.error, shown?.isFree]).toEqual(['A', undefined, true]);
});

test('whether somebody is paying is asked together with the application, not after it', async () => {
  server.answer = ({ address }) =>
    address.startsWith('/proposals/') ? new Promise(() => {}) : json({}, 404);
  renderRouter({ index: Application });
  await act(() => jest.advanceTimersByTimeAsync(1_000));
  // The proposal never arrives here, so this request can only have been sent without waiting for
  // it.
  expect(server.sent.map(({ address }) => address)).toContain('/mobile/purchases/A/status');
});
