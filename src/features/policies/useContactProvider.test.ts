import { act, renderHook } from '@testing-library/react-native';
import { router } from 'expo-router';
import { json, testServer } from '@/core/testServer';
import { memoryPhone } from '@/platform/memoryPhone';
import { useContactProvider } from './useContactProvider';

const server = testServer();

// The rows follow the order of preference: phone, website, then support, which is asked when the
// website has no scheme.
test.each([
  ['the insurer’s phone', { phone: '+237 233 00', website: 'https://sahel.test' }, 'tel:+237 233 00'],
  ['his website', { website: 'https://sahel.test' }, 'https://sahel.test'],
  ['support, when his website is no address', { website: 'sahel.test' }, 'https://wa.me/237'],
])('contact opens %s', async (_, insurer, expected) => {
  // One answer serves both requests, told apart by the word 'support' in the address.
  server.answer = ({ address }) =>
    json(address.includes('support') ? { whatsapp_url: 'https://wa.me/237' } : insurer);
  const { result } = renderHook(() => useContactProvider({ id: 'p', carrier_id: 'sahel' }));
  await act(() => result.current.contact());
  expect(memoryPhone.steps).toContain(`links.openLink ${expected}`);
});

test('without any way to reach a person, a question to support is opened', async () => {
  const push = jest.spyOn(router, 'push').mockImplementation();
  server.answer = () => json({ phone: '1' });
  // There is a phone number here, but opening it fails, and that alone must lead to the form.
  memoryPhone.failNext('links.openLink');
  const { result } = renderHook(() => useContactProvider({ id: 'p', carrier_id: 'sahel' }));
  await act(() => result.current.contact());
  expect(push).toHaveBeenCalledWith('/support/new');
  expect(result.current.busy).toBe(false);
});
