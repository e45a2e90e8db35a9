/*
 * Runs the header inside a small in-memory router, with the session store set directly, and
 * follows where its buttons lead. The pages that matter render just a BrandHeader, so a press is
 * found by its accessible name and judged by the resulting path. The last cases render
 * HeaderIconButton alone and look at the text of its badge.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { useSession } from '@/core/session';
import { BrandHeader } from './BrandHeader';
import { HeaderIconButton } from './HeaderIconButton';

const Page = () => <BrandHeader />;
const Empty = () => null;
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

const signIn = (role_code: string) =>
  useSession.setState({
    status: 'authenticated',
    activeWorkspace: { membership_id: 'm', tenant_id: 't', tenant_name: 'T', role_code, permissions: [] },
  });

// The store outlives a test, so it goes back to its first state; `true` replaces the whole state
// instead of merging, which would leave keys set by signIn behind.
afterEach(() => useSession.setState(useSession.getInitialState(), true));

test('back returns to the screen before, and to the start when there is none; the bell leads to the news', () => {
  signIn('CUSTOMER');
  const app = renderRouter(
    { index: Empty, policies: Page, claims: Page, notifications: Page },
    { initialUrl: '/policies' },
  );
  act(() => router.push('/claims'));
  press('Notifications');
  expect(app.getPathname()).toBe('/notifications');
  press('Go back');
  expect(app.getPathname()).toBe('/claims');
  // The first press leads from /claims to /policies, where the app opened. The second finds no
  // earlier screen and must land on the index.
  press('Go back');
  press('Go back');
  expect(app.getPathname()).toBe('/');
});

test('the bell leads a partner to their own news, and is not there for whoever has none', () => {
  signIn('BROKER_STAFF');
  const app = renderRouter(
    { index: Page, 'broker/notifications': Empty, notifications: Empty },
    { initialUrl: '/' },
  );
  act(() => useSession.setState({ status: 'anonymous' }));
  expect(screen.queryByRole('button', { name: 'Notifications' })).toBeNull();
  act(() => signIn('FINANCE_ADMIN'));
  expect(screen.queryByRole('button', { name: 'Notifications' })).toBeNull();
  act(() => signIn('BROKER_STAFF'));
  press('Notifications');
  expect(app.getPathname()).toBe('/broker/notifications');
});

test.each([
  [0, null],
  [5, '5'],
  [12, '9+'],
  [true, null],
])('a badge of %s is written as %s', (badge, text) => {
  render(<HeaderIconButton icon="bell" label="News" badge={badge} />);
  // The pattern matches any text at all, so for 0 and `true` a null proves that no character was
  // written, whether or not a dot is drawn.
  const written = screen.queryByText(/./);
  if (text) expect(written).toHaveTextContent(text);
  else expect(written).toBeNull();
});
