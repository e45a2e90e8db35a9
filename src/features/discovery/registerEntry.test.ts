/*
 * Checks that readDirectory makes something usable of well-formed, mixed and senseless entries,
 * and that the badge, dialling and grouping helpers handle its results. Expected values are
 * written out in full, so a member added to DirectoryInfo has to be added here as well.
 */
import {
  groupBranchesByCity,
  readDirectory,
  telUrl,
  verificationBadge,
  verificationText,
} from './registerEntry';

/**
 * Grouping looks at the city alone; the name only serves to recognise a branch in the result.
 */
const branch = (city: string | null, name: string) => ({
  name,
  type: null,
  city,
  address: null,
  phone: null,
});

test('an entry is read field by field, each number and address once', () => {
  const info = readDirectory({
    contacts: { phones: ['+237 1', 2, ' '], emails: 'a@sahel.test', website: 'sahel.test', po_box: 'BP 7' },
    phone: '+237 1',
    email: 'b@sahel.test',
    hq: { city: ' Douala ' },
    branches: [{ city: 'Kribi' }, { phone: 699 }, 'Kribi'],
    sources: ['register', { url: 'https://minfi.test' }, { name: 'ASAC' }, {}],
  });
  // The box number comes from the contacts, as the head office has none. A branch with only a city
  // is dropped, and so is one that is a bare text, while the number 699 is read as text.
  expect(info).toEqual({
    hq: { city: 'Douala', address: null, po_box: 'BP 7' },
    phones: ['+237 1', '2'],
    emails: ['a@sahel.test', 'b@sahel.test'],
    website: 'https://sahel.test',
    branches: [{ name: null, type: null, city: null, address: null, phone: '699' }],
    verification: null,
    sources: ['register', 'https://minfi.test', 'ASAC'],
  });
});

// Each member of the last entry has the wrong shape, such as an object for the branches or a bare
// text for the sources.
test.each([
  [null],
  ['text'],
  [{ contacts: 3, head_office: [], branches: {}, sources: 'x', website: false, phones: { a: 1 } }],
])('%j is an entry that says nothing', (entry) => {
  expect(readDirectory(entry)).toEqual({
    hq: null,
    phones: [],
    emails: [],
    website: null,
    branches: [],
    verification: null,
    sources: [],
  });
});

// An unknown code gives no badge unless the server sends words for it. An empty English label
// counts as missing, so the French one is shown although English was asked for.
test.each([
  ['VERIFIED', null, 'success', 'Verified'],
  ['verified_hq_only', null, 'info', 'HQ verified, branches pending'],
  ['VERIFIED_NETWORK_X', null, 'success', 'Verified (group network)'],
  ['PARTIAL', null, 'warning', 'Partially verified'],
  ['VERIFIED_SOON', null, undefined, undefined],
  ['VERIFIED_SOON', { en: '', fr: ' Vérifié ' }, 'info', 'Vérifié'],
  [undefined, { en: 'Checked' }, 'info', 'Checked'],
])('%s with the label %j', (status, label, tone, text) => {
  const badge = verificationBadge(status, label);
  expect(badge?.tone).toBe(tone);
  const words: Record<string, string> = {
    verificationVerified: 'Verified',
    verificationHqBranchesPending: 'HQ verified, branches pending',
    verificationGroupNetwork: 'Verified (group network)',
    verificationPartial: 'Partially verified',
  };
  expect(badge ? verificationText(badge, 'en', (key) => words[key] ?? '') : undefined).toBe(text);
});

test('only what can be dialled is a number', () => {
  expect([telUrl('+237 6 99-00'), telUrl('on request')]).toEqual(['tel:+23769900', null]);
});

test('branches stand under their city, those without one last', () => {
  // Within Yaoundé, "a" stays before "d": the cities are sorted, the branches in them are not.
  const branches = [branch('Yaoundé', 'a'), branch(null, 'b'), branch('Douala', 'c'), branch('Yaoundé', 'd')];
  expect(
    groupBranchesByCity(branches).map(({ city, branches: all }) => [city, all.map((b) => b.name)]),
  ).toEqual([
    ['Douala', ['c']],
    ['Yaoundé', ['a', 'd']],
    [null, ['b']],
  ]);
});
