/*
 * Runs the hook against a test server to check that saving one contact detail does not put back an
 * outdated value of the other, and that nothing counts as changed once the server has accepted.
 * The helper know places a user in the session directly, as if it had just been read.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { useSession } from '@/core/session';
import { json, testServer } from '@/core/testServer';
import { TokenVault } from '@/core/vault';
import { useContactDetails } from './useContactDetails';

const server = testServer();
const kept = { full_name: 'Aminata Ngo', phone_e164: '+237677100001', email: 'ngo@velmora.test' };
const newest = { ...kept, full_name: 'Aminata Bassa' };

afterEach(() => jest.useRealTimers());

/**
 * The cast lets a bootstrap with just these fields pass for a full one.
 */
const know = (user: typeof kept) =>
  act(() => useSession.setState({ status: 'authenticated', bootstrap: { user, workspaces: [] } as never }));

test.each([
  ['is still on its way', false],
  ['has come in late', true],
])(
  "another phone's new name outlives a change of the address here while the session %s",
  async (_, isHere) => {
    server.answer = ({ address }) => json(address === '/auth/mobile/session' ? { user: newest } : {});
    know(kept);
    const { result } = renderHook(useContactDetails);
    // Here the untouched name follows the session before anything is typed. In the other case the
    // form still says Ngo, and the new name arrives only with the session that save reads before
    // it sends.
    if (isHere) know(newest);
    expect(result.current).toMatchObject({
      isChanged: false,
      form: { values: { full_name: isHere ? 'Aminata Bassa' : 'Aminata Ngo' } },
    });

    act(() => result.current.form.set('email', 'bassa@velmora.test'));
    // A copy has equal content but another identity, which is what the hook compares: it reads the
    // account anew and must still keep the address just typed.
    if (isHere) know({ ...newest });
    await act(() => result.current.save());
    const sent = server.sent.filter(({ method }) => method === 'PATCH');
    expect(sent.map(({ body }) => body)).toEqual([
      { full_name: 'Aminata Bassa', email: 'bassa@velmora.test' },
    ]);
    await waitFor(() => expect(result.current.isChanged).toBe(false));
  },
);

test('a name is saved as soon as the server has it, while the session is still being read', async () => {
  jest.useFakeTimers();
  await TokenVault.save('a', 'r');
  know(kept);
  const { result } = renderHook(useContactDetails);
  act(() => result.current.form.set('full_name', 'Aminata Bassa'));
  server.answer = ({ method }) => {
    // From the change on, the line hangs.
    if (method === 'PATCH') server.answer = () => new Promise<Response>(() => {});
    // The PATCH itself still gets this answer, as the replaced handler only serves the calls after
    // it.
    return json({ user: kept });
  };
  // This would not return if save waited for the session read that it starts at the end.
  await act(() => result.current.save());
  expect(result.current.isChanged).toBe(false);
  // The rest of the app says it too.
  expect(useSession.getState().bootstrap?.user.full_name).toBe('Aminata Bassa');
});
