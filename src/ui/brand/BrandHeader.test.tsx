import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { BrandHeader } from './BrandHeader';
import { HeaderIconButton } from './HeaderIconButton';

const Page = () => <BrandHeader />;
const Empty = () => null;
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test('back returns to the screen before, and to the start when there is none; the bell leads to the news', () => {
  const app = renderRouter(
    { index: Empty, policies: Page, claims: Page, notifications: Page },
    { initialUrl: '/policies' },
  );
  act(() => router.push('/claims'));
  press('Notifications');
  expect(app.getPathname()).toBe('/notifications');
  press('Go back');
  expect(app.getPathname()).toBe('/claims');
  press('Go back');
  press('Go back');
  expect(app.getPathname()).toBe('/');
});

test.each([
  [0, null],
  [5, '5'],
  [12, '9+'],
  [true, null],
])('a badge of %s is written as %s', (badge, text) => {
  render(<HeaderIconButton icon="bell" label="News" badge={badge} />);
  const written = screen.queryByText(/./);
  if (text) expect(written).toHaveTextContent(text);
  else expect(written).toBeNull();
});
