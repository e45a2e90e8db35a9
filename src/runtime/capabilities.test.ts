/*
 * Drives the capability store through session changes and server answers, checking that rights
 * follow the open workspace. The store subscribes to the session when it is imported, so setting
 * the session state is enough to start a question.
 */
import { useSession } from '@/core/session';
import { json, testServer } from '@/core/testServer';
import { useCapabilities } from './capabilities';

const server = testServer();
const caps = () => useCapabilities.getState();
/**
 * Lets pending promise callbacks run before the test goes on.
 */
const settled = () => new Promise(setImmediate);
const answered = (name: string) => json({ modules: { [name]: { view: true, actions: [] } } });

const workIn = (membership_id: string | null) =>
  useSession.setState({
    status: 'authenticated',
    activeWorkspace: membership_id
      ? { membership_id, tenant_id: 't', tenant_name: 'T', role_code: 'BROKER_ADMIN', permissions: [] }
      : null,
  });

// The reset ends any membership, which clears the store; waiting lets a question from the test
// before finish.
beforeEach(async () => {
  useSession.setState(useSession.getInitialState(), true);
  await settled();
});

test('another workspace starts without the rights of the one before, and a late answer is dropped', async () => {
  server.answer = () => answered('claims');
  workIn('A');
  expect(caps().caps).toBeNull();
  workIn('B');
  server.answer = () => answered('staff');
  await settled();
  await caps().refresh();
  expect(caps()).toMatchObject({ key: 'B', caps: { modules: { staff: { view: true } } } });

  // Checked without waiting, as the rights must be gone at once.
  useSession.setState({ status: 'anonymous' });
  expect(caps()).toMatchObject({ key: null, caps: null });
});

test('a failure keeps what is known of the same workspace, and an unreadable answer narrows nothing', async () => {
  server.answer = () => answered('claims');
  workIn('A');
  await caps().refresh();
  server.answer = () => new Response('{}', { status: 500 });
  await caps().refresh();
  expect(caps().caps?.modules).toHaveProperty('claims');
  // This answer arrives but cannot be read, so it replaces the known rights with null, unlike the
  // 500 above.
  server.answer = () => json('nonsense');
  await caps().refresh();
  expect(caps()).toMatchObject({ key: 'A', caps: null });
});
