/*
 * Tests what `StatePanel` shows for each outcome of `useLoad`. `Policies` joins the two as a
 * screen would, while `server` holds each request open until the test answers or fails it by its
 * number. After each render `state` holds the latest result of the hook, so a test can also reload
 * or set data from outside.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ApiError } from '@/core/apiError';
import { Text } from '../Text';
import { StatePanel } from './StatePanel';
import { type LoadState, useLoad } from './useLoad';

/** A server whose answers come when the test says so. */
function server<Data>() {
  // One entry for each request, in the order they were made.
  const calls: { answer: (data: Data) => Promise<void>; fail: (error: unknown) => Promise<void> }[] = [];
  const load = () =>
    new Promise<Data>((resolve, reject) => {
      // A promise runs this function at once, so the entry exists as soon as `load` has been
      // called.
      calls.push({
        // Within an awaited `act`, React has handled the answer before the test looks at the
        // screen.
        answer: (data) => act(async () => resolve(data)),
        fail: (error) => act(async () => reject(error)),
      });
    });
  const call = (index: number) => {
    const found = calls[index];
    // A clear message here instead of a puzzling error on `undefined` when a request was never
    // made.
    if (!found) throw new Error(`The server was asked ${calls.length} times`);
    return found;
  };
  return { load, call, calls };
}

let state: LoadState<string[] | null>;

function Policies({ load, owner }: { load: (owner?: string) => Promise<string[] | null>; owner?: string }) {
  // A new `owner` changes the dependencies and so starts another load, which the overlapping test
  // relies on.
  state = useLoad(() => load(owner), [load, owner]);
  return <StatePanel {...state}>{(policies) => <Text>{policies?.join(', ')}</Text>}</StatePanel>;
}

test('a failed load offers a retry, and data once loaded stays through a failed reload', async () => {
  const { load, call } = server<string[]>();
  render(<Policies load={load} />);
  expect(screen.getByRole('progressbar', { name: 'Loading…' })).toBeTruthy();

  await call(0).fail(new ApiError(0, 'NETWORK_UNAVAILABLE', 'socket closed'));
  expect(screen.getByText(/No secure connection/)).toBeTruthy();

  fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  // With no data to keep, a retry goes back to the loading view.
  expect(screen.getByRole('progressbar')).toBeTruthy();
  await call(1).answer(['Motor', 'Health']);
  expect(screen.getByText('Motor, Health')).toBeTruthy();

  let reloaded = false;
  // `void` keeps the promise from `act`, which would otherwise have to be awaited, while this
  // request is still open.
  act(() => void state.reload().then(() => (reloaded = true)));
  expect(state.loading).toBe(true);
  await call(2).fail(new Error('down'));
  expect(screen.getByText('Motor, Health')).toBeTruthy();
  // The promise of `reload` resolves even though the load failed; the failure is found in
  // `state.error`.
  expect([reloaded, state.loading, state.error]).toEqual([true, false, new Error('down')]);
});

test('whoever has no access is told so, and not to look for a connection', async () => {
  const { load, call } = server<string[]>();
  render(<Policies load={load} />);
  await call(0).fail(new ApiError(403, 'FORBIDDEN', ''));
  expect(screen.getByText('You do not have access to this information.')).toBeTruthy();
});

test('an answer without a record is an empty one, not a load that never ends', async () => {
  const { load, call } = server<string[]>();
  render(<Policies load={load} />);
  // The cast gets `undefined` past the types, as a server may send no body at all.
  await call(0).answer(undefined as never);
  expect(screen.getByText('Nothing here yet')).toBeTruthy();
});

test('of overlapping loads the latest decides, whatever the order of the answers', async () => {
  const { load, call } = server<string[]>();
  const { rerender } = render(<Policies load={load} owner="a" />);
  rerender(<Policies load={load} owner="b" />);
  // Request 1 belongs to owner b and is answered first; the failure of request 0 then arrives late
  // and must change neither the data nor the error.
  await call(1).answer(['of b']);
  await call(0).fail(new Error('late'));
  expect(screen.getByText('of b')).toBeTruthy();
  expect([state.loading, state.error]).toEqual([false, undefined]);
});

test('an empty list says so, and so does a record that is not there', async () => {
  const { load, call, calls } = server<string[] | null>();
  render(<Policies load={load} />);
  await call(0).answer([]);
  expect(screen.getByText('Nothing here yet')).toBeTruthy();
  fireEvent.press(screen.getByRole('button', { name: 'Refresh' }));
  // Proves that the button of the empty view really asks again.
  expect(calls).toHaveLength(2);
  await call(1).answer(null);
  expect(screen.getByText('Nothing here yet')).toBeTruthy();
  act(() => state.setData(['Travel']));
  expect(screen.getByText('Travel')).toBeTruthy();
});

test('a screen need not count the rows of a record that is not there', () => {
  // `isEmpty` takes `rows` out of its argument and would throw on null, so the panel must settle
  // the missing record before calling it.
  const ledger = null as unknown as { rows: string[] };
  render(
    <StatePanel loading={false} data={ledger} isEmpty={({ rows }) => rows.length === 0}>
      {({ rows }) => <Text>{rows.join()}</Text>}
    </StatePanel>,
  );
  expect(screen.getByText('Nothing here yet')).toBeTruthy();
});

// The server's texts, such as "row version 7", are deliberately unlike the expected words. The
// last two cases share the general message.
test.each([
  ['a code the app knows', new ApiError(409, 'STALE_RECORD', 'row version 7'), /changed in the meantime/],
  ['a missing record', new ApiError(404, 'NO_SUCH_ROW', 'policies.id=9'), /not found or is not linked/],
  ['an unknown code', new ApiError(500, 'BOOM', 'stack trace'), /Your information is safe/],
  ['any other failure', new TypeError('x is undefined'), /Your information is safe/],
])('%s is told in the app’s own words', async (_, error, words) => {
  const { load, call } = server<string[]>();
  render(<Policies load={load} />);
  await call(0).fail(error);
  expect(screen.getByText(words)).toBeTruthy();
});
