/*
 * Checks the choice of a link and the way out when it cannot be opened, each at its own level.
 * contactLink is called directly for the choice; the way out runs through a button and real
 * routes, so that the arrival on the support screen is seen and not just a call to the router.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { json, testServer } from '@/core/testServer';
import { memoryPhone } from '@/platform/memoryPhone';
import { Button } from '@/ui/kit/Button';
import { Text } from '@/ui/Text';
import { contactLink } from './contactLink';
import { useContactProvider } from './useContactProvider';

const server = testServer();

test.each([
  ['the insurer’s phone', { phone: '+237 233 00', website: 'https://sahel.test' }, 'tel:+237 233 00'],
  ['its website', { website: 'https://sahel.test' }, 'https://sahel.test'],
  ['support, when its website is no address', { website: 'sahel.test' }, 'https://wa.me/237'],
])('contact opens %s', async (_, insurer, expected) => {
  server.answer = ({ address }) =>
    json(address.includes('support') ? { whatsapp_url: 'https://wa.me/237' } : insurer);
  expect(await contactLink('sahel')).toBe(expected);
});

/**
 * The hook runs inside a mounted screen here, with its busy state wired to the button as a screen
 * would do.
 */
function Contact() {
  const { contact, busy } = useContactProvider({ id: 'p', carrier_id: 'sahel' });
  return <Button label="Call" disabled={busy} onPress={contact} />;
}

test('when the phone cannot open it, a question to support stands ready', async () => {
  server.answer = () => json({ phone: '1' });
  memoryPhone.failNext('links.openLink');
  // Both routes must exist: the first holds the button, the second is where the push has to land.
  renderRouter({ index: Contact, 'support/new': () => <Text>Ask us</Text> });
  // The async act lets the work started by the press go on before the screen is looked at.
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Call' })));
  expect(await screen.findByText('Ask us')).toBeTruthy();
});
