/*
 * Mounts `useCheckout` in a small router against a test server and checks that coming back to
 * checkout asks for the application exactly once more, whatever the store holds by then.
 */
import { act } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { useInsurance } from '@/core/purchase/useInsurance';
import { json, testServer } from '@/core/testServer';
import { Text } from '@/ui/Text';
import { useCheckout } from './useCheckout';

const server = testServer();

function Checkout() {
  const { proposal } = useCheckout('A');
  return <Text>{`${proposal?.id} ${proposal?.status}`}</Text>;
}

test.each(['A', 'B'])('coming back with %s in hand, somebody sees that it is paid by now', async (held) => {
  let status = 'APPROVED';
  server.answer = ({ address }) => json({ id: address.slice(-1), status });
  renderRouter({ index: Checkout, search: () => null });
  expect(await screen.findByText('A APPROVED')).toBeTruthy();
  expect(server.sent).toHaveLength(1);

  act(() => router.push('/search'));
  status = 'PAID';
  // With A the store holds an outdated copy, with B an application that checkout does not show.
  // Both must end in a second request, the first because the screen is in front again, the second
  // because A is lost.
  act(() => useInsurance.setState({ proposal: { id: held, status: 'APPROVED' } }));
  act(() => router.back());
  expect(await screen.findByText('A PAID')).toBeTruthy();
  expect(server.sent).toHaveLength(2);
});
