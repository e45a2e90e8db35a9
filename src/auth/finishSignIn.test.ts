/*
 * Runs the last step of a sign-in against a test server and a replaced router. Each test sets the
 * server's answers, calls `finishSignIn`, and then looks at the requests sent, the workspaces in
 * the session, the dialogs or the last route.
 */
import { router } from 'expo-router';
import { useSession } from '@/core/session';
import type { SessionBootstrap } from '@/core/sessionTypes';
import { json, testServer } from '@/core/testServer';
import { memoryPhone } from '@/platform/memoryPhone';
import { finishSignIn } from './finishSignIn';

// Jest lifts this call above the imports, so `finishSignIn` gets the replaced router as well.
jest.mock('expo-router', () => ({ router: { replace: jest.fn() } }));

const server = testServer();

/**
 * The answer to a sign-in with one workspace for each id given; the id also serves as the
 * membership and the name.
 */
const signedIn = (...tenants: string[]): SessionBootstrap => ({
  user: {
    full_name: 'Awa',
    phone_e164: '+237677100001',
    email: null,
    email_verified_at: null,
    phone_verified_at: null,
    contacts_verified: false,
  },
  workspaces: tenants.map((id) => ({
    membership_id: id,
    tenant_id: id,
    tenant_name: id,
    role_code: 'AGENT',
    permissions: [],
  })),
});

const workspaces = () => useSession.getState().bootstrap?.workspaces.map(({ tenant_id }) => tenant_id);

test('an accepted invitation brings its workspace along', async () => {
  // The acceptance is answered without a tenant id; the new workspace comes from the session
  // document that is read after it.
  server.answer = ({ address }) => json(address === '/auth/mobile/session' ? signedIn('old', 'new') : {});
  await finishSignIn(signedIn('old'), 'invitation');
  expect(server.sent.map(({ address }) => address)).toEqual(['/invitations/accept', '/auth/mobile/session']);
  expect(workspaces()).toEqual(['old', 'new']);
  // With two workspaces the person has yet to choose one, so the way leads to the role screen and
  // not to a portal.
  expect(router.replace).toHaveBeenLastCalledWith('/(auth)/role');
});

test('a refused invitation is shown after the sign-in', async () => {
  // A function, because the body of a `Response` can be read only once.
  server.answer = () =>
    new Response(JSON.stringify({ errors: [{ code: 'USED', detail: 'Already used.' }] }), { status: 409 });
  await finishSignIn(signedIn('old'), 'invitation');
  expect(workspaces()).toEqual(['old']);
  expect(router.replace).toHaveBeenLastCalledWith({
    pathname: '/(auth)/invitation',
    params: { error: 'Already used.', token: 'invitation' },
  });
});

test('an invitation whose workspace did not load is not accepted again', async () => {
  // The acceptance succeeds and the loading fails with 503, so the first call falls back to the
  // document with `old` alone.
  server.answer = ({ address }) =>
    json(signedIn('old', 'new'), address === '/invitations/accept' ? 200 : 503);
  await finishSignIn(signedIn('old'), 'lost');
  server.answer = () => json(signedIn('old', 'new'));
  await finishSignIn(signedIn('old'), 'lost');
  // Counted over both calls: the second one only loads.
  expect(server.sent.filter(({ address }) => address === '/invitations/accept')).toHaveLength(1);
  expect(workspaces()).toEqual(['old', 'new']);
});

test('a cleared password is told about, and holds nobody up', async () => {
  await finishSignIn({ ...signedIn('old'), password_reset_required: true });
  expect(memoryPhone.steps).toContain('dialogs.tell Set a new password');
  // The dialog is not waited for, so the route changes although nobody has answered it.
  expect(router.replace).toHaveBeenLastCalledWith('/agent');
});
