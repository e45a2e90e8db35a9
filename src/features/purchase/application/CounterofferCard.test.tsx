/*
 * Covers the fallback of the contact button: a link that fails to open must lead to the support
 * form.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { json, testServer } from '@/core/testServer';
import { memoryPhone } from '@/platform/memoryPhone';
import { Text } from '@/ui/Text';
import { CounterofferCard } from './CounterofferCard';

const server = testServer();

test('where the phone cannot call support, a question to it stands ready', async () => {
  // With a phone and no WhatsApp link in the answer, the card builds a tel: link.
  server.answer = () => json({ phone: '+237699' });
  // That link is the one made to fail, which leaves only the in-app route.
  memoryPhone.failNext('links.openLink');
  renderRouter({
    index: () => <CounterofferCard proposal={{ id: 'p' }} />,
    'support/new': () => <Text>Ask us</Text>,
  });
  await act(async () => fireEvent.press(screen.getByText('Contact support to accept')));
  expect(await screen.findByText('Ask us')).toBeTruthy();
});
