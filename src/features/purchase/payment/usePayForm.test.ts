/*
 * Drives `usePayForm` through its own setters and checks three rules: consent belongs to one
 * price, a number and a chosen operator must not contradict each other, and the operator follows
 * the number until somebody picks one.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { Network } from './NetworkTiles';
import { usePayForm } from './usePayForm';

const openForm = () =>
  renderHook(({ total }: { total: number }) => usePayForm(total), { initialProps: { total: 100_000 } });

test('who agreed to one price has not agreed to another', () => {
  const form = openForm();
  // Runs inside `act` so that whatever the check changes is rendered before `errors` is read.
  const isValid = () => {
    let answer: boolean | undefined;
    act(() => {
      answer = form.result.current.isValid();
    });
    return answer;
  };
  act(() => form.result.current.setTyped('+237677100201'));
  // One `act` for each toggle: both build on the consent of the last render, so two in one go
  // would keep just the second.
  act(() => form.result.current.toggle('details'));
  act(() => form.result.current.toggle('terms'));
  expect(isValid()).toBe(true);

  // Consent was stored with 100,000; at 125,000 it no longer counts, while the number stays valid.
  form.rerender({ total: 125_000 });
  expect(isValid()).toBe(false);
  expect(form.result.current.errors).toMatchObject({ phone: undefined, terms: expect.any(String) });
});

test('another operator than the number’s empties it, and one typed for that operator stays', () => {
  const { result } = openForm();
  const choose = (network: Network) => act(() => result.current.setNetwork(network));
  act(() => result.current.setTyped('677 45 61 22'));
  choose('mtn_momo');
  expect(result.current.typed).toBe('677 45 61 22');
  choose('orange_money');
  expect(result.current.typed).toBe('');
  // People keep their number when they change the operator.
  act(() => result.current.setTyped('677 45 61 23'));
  // The operator is orange_money already, so choosing it again changes nothing and the number
  // stays.
  choose('orange_money');
  expect(result.current).toMatchObject({ phone: '+237677456123', network: 'orange_money' });
});

test.each([
  ['677 45 61 22', '+237677456122', 'mtn_momo'],
  ['237 654 00 00 00', '+237654000000', 'mtn_momo'],
  ['655000000', '+237655000000', 'orange_money'],
  ['+237 699 12 34 56', '+237699123456', 'orange_money'],
  ['+237222334455', '+237222334455', 'mtn_momo'],
])('%s pays as %s by %s, until the person chooses another operator', (typed, phone, network) => {
  const { result } = openForm();
  act(() => result.current.setTyped(typed));
  expect(result.current).toMatchObject({ phone, network, errors: { phone: undefined } });
  act(() => result.current.setNetwork('orange_money'));
  // A number that gave mtn_momo in the first row no longer moves the operator once one is chosen.
  act(() => result.current.setTyped('677 45 61 23'));
  expect(result.current.network).toBe('orange_money');
});
