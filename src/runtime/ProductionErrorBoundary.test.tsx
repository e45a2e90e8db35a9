/*
 * Opens a small router whose layout puts the boundary around a Stack, as in the app, and starts it
 * on a screen that throws. One test checks the crash report and the retry, the other the way home.
 */
import { fireEvent, waitFor } from '@testing-library/react-native';
import { Stack } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { testServer } from '@/core/testServer';
import { memoryPhone } from '@/platform/memoryPhone';
import { Text } from '@/ui/Text';
import { ProductionErrorBoundary } from './ProductionErrorBoundary';

const server = testServer();

/**
 * Read on each draw, so a test can mend the screen while the router stays mounted.
 */
let broken = true;
function Broken() {
  if (broken) throw new RangeError('Too deep');
  return <Text>Mended</Text>;
}

function open() {
  renderRouter(
    {
      _layout: () => (
        <ProductionErrorBoundary>
          <Stack />
        </ProductionErrorBoundary>
      ),
      index: () => <Text>Home</Text>,
      broken: Broken,
    },
    { initialUrl: '/broken' },
  );
}

beforeEach(() => {
  broken = true;
  // React logs caught render errors to console.error; the crash is expected here and would only
  // fill the output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

test('a broken screen is reported and can be tried again', async () => {
  open();
  expect(screen.getByRole('heading', { name: 'Something went wrong' })).toBeVisible();
  expect(memoryPhone.crashes).toEqual([expect.any(RangeError)]);
  await waitFor(() =>
    expect(server.sent[0]?.body).toMatchObject({
      event: 'APP_CRASHED',
      attributes: { reason: 'render:RangeError' },
    }),
  );

  // Must come before the press, because trying again draws the screen at once.
  broken = false;
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(screen.getByText('Mended')).toBeVisible();
});

test('a screen that stays broken can be left for home', () => {
  open();
  fireEvent.press(screen.getByRole('button', { name: 'Go home' }));
  expect(screen.getByText('Home')).toBeVisible();
});
