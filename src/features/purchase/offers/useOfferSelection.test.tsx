/*
 * Runs the selection hook in a small routed screen against a test server, with the state of the
 * purchase set directly in the store. The tests look at what the user would notice: which path is
 * open after a choice, and whether a refusal is shown.
 */
import { act, fireEvent } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { useInsurance } from '@/core/purchase/useInsurance';
import { json, testServer } from '@/core/testServer';
import { Text } from '@/ui/Text';
import { useOfferSelection } from './useOfferSelection';

const server = testServer();

/**
 * A minimal screen around the hook. Its one text starts the selection when pressed and tells by
 * its wording whether there is an error. Without offers in the store it chooses one with the id
 * o1.
 */
function Offers() {
  const offers = useInsurance((state) => state.offers);
  const { select, error } = useOfferSelection((id) =>
    router.replace({ pathname: '/proposals/[id]', params: { id } }),
  );
  const choose = () => void select(offers[0] ?? { id: 'o1' });
  return <Text onPress={choose}>{error ? 'Refused' : 'Choose'}</Text>;
}

/**
 * The async act lets the work started by the press settle before the test looks at the result.
 */
const choose = () => act(async () => fireEvent.press(screen.getByText('Choose')));

test('opens only the application that this choice has made', async () => {
  // An id is sent for /proposals alone, so made-now in the path can come from nothing but that
  // answer.
  server.answer = ({ address }) => json(address === '/proposals' ? { id: 'made-now' } : {});
  // The store is busy and already holds a proposal, so the first press must leave the path alone
  // and not open held-before.
  useInsurance.setState({ quote: { id: 'q1' }, proposal: { id: 'held-before' }, busy: true });
  const app = renderRouter({ index: Offers, 'proposals/[id]': () => null });

  await choose();
  expect(app.getPathname()).toBe('/');

  // Once the store is free the same press goes through, and the path carries the new id, not the
  // held one.
  act(() => useInsurance.setState({ busy: false }));
  await choose();
  expect(app.getPathname()).toBe('/proposals/made-now');
});

test('says why an offer was refused until there are new prices', async () => {
  server.answer = () => json({}, 422);
  useInsurance.setState({ quote: { id: 'q1' }, offers: [{ id: 'o1' }], busy: false });
  renderRouter({ index: Offers });
  await choose();
  expect(screen.getByText('Refused')).toBeTruthy();
  // New offers alone must clear the error, without another press.
  act(() => useInsurance.setState({ offers: [{ id: 'o2' }] }));
  expect(screen.getByText('Choose')).toBeTruthy();
});
