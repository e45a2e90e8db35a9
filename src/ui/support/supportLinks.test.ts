/*
 * Checks the links made from a server's support contacts: their order, targets and labels, the
 * choice of mail address for partners, and the absence of rows for contacts that are not given.
 */
import { supportLinks } from './supportLinks';

const contacts = {
  email: 'aide@velmora.test',
  partner_email: 'partners@velmora.test',
  phone: '+237 6 99 00 11 22',
  whatsapp: '+237 699-001-122',
};
const urls = (...input: Parameters<typeof supportLinks>) => supportLinks(...input).map(({ url }) => url);

test('each contact opens its app', () => {
  const [mail, ...others] = urls(contacts);
  expect(mail).toBe('mailto:aide@velmora.test');
  // Only the spaces leave the phone number, while the chat link keeps digits alone and so loses
  // the plus sign too.
  expect(others).toEqual(['tel:+237699001122', 'https://wa.me/237699001122']);
  expect(supportLinks(contacts).map(({ label }) => label)).toEqual([
    'aide@velmora.test',
    '+237 6 99 00 11 22',
    'WhatsApp +237 699-001-122',
  ]);
});

test.each([
  ['partners have their own address', contacts, 'mailto:partners@velmora.test'],
  [
    'without one they have the common address',
    { ...contacts, partner_email: null },
    'mailto:aide@velmora.test',
  ],
])('%s', (_, given, expected) => {
  expect(urls(given, true)[0]).toBe(expected);
});

test('what the server does not name has no row', () => {
  // An empty `whatsapp_url` yields no chat row.
  expect(supportLinks({ email: '', phone: null, whatsapp_url: '' })).toEqual([]);
  expect(supportLinks({ whatsapp_url: 'https://chat.velmora.test' })).toEqual([
    { icon: 'message-circle', label: 'WhatsApp', url: 'https://chat.velmora.test' },
  ]);
});
