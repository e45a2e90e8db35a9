/*
 * Builds the messages from the app's own copy rather than from fixed strings, so a reworded share
 * text is tested in both languages against the words that pastedReference derives from it.
 */
import { copyText, type Language } from '@/i18n/copyText';
import { pastedReference } from './pastedReference';

const LINK = 'https://velmora.test/verify/ATT-2027-1?t=k';

test.each<Language>(['en', 'fr'])('finds the reference in what the app shares (%s)', (language) => {
  const document = copyText(language, 'docShareMessage', {
    label: 'Motor certificate: Toyota',
    reference: 'ATT-2027-1',
  });
  const policy = copyText(language, 'cfShareMessage', {
    number: 'POL-2027-1',
    product: 'Auto',
    carrier: 'Sahel Assurances',
  });
  expect(pastedReference(document)).toBe('ATT-2027-1');
  // A field of one line drops the breaks, or makes them blanks.
  expect(pastedReference(document.replace('\n', ''))).toBe('ATT-2027-1');
  // What follows the reference, a thank-you or some other link, must not end up in it.
  expect(pastedReference(`${document} Merci`)).toBe('ATT-2027-1');
  expect(pastedReference(`${document}\nhttps://velmora.test`)).toBe('ATT-2027-1');
  // A verify link wins over the reference in front of it.
  expect(pastedReference(`${document} ${LINK}`)).toBe(LINK);
  expect(pastedReference(`Bonjour,\n${policy}`)).toBe('POL-2027-1');
});

// These hold no verify link and none of the shared words, so there is nothing to extract.
test.each(['att 2027 01', 'velmora://other?code=ATT1', ''])('leaves %j as it is', (typed) => {
  expect(pastedReference(typed)).toBe(typed);
});
