/*
 * Checks how an insurer's name, logo and letters are drawn from records and a register, and how
 * often that register is requested. The two tables call `insurerMark` with a fixed register and
 * need neither hook nor server. The last test goes through `useInsurerMark`, whose directory lives
 * in module variables, so its steps build on one another and can't change places.
 */
import { act, renderHook } from '@testing-library/react-native';
import { json, testServer } from '@/core/testServer';
import { insurerMark, useInsurerMark } from './insurerMark';

const server = testServer();

/**
 * `i2` has neither logo nor letters, which forces the fallbacks. `i3` differs from it by its
 * longer name and keeps its logo under `logo`.
 */
const REGISTER = [
  {
    id: 'i1',
    name: 'Assurances du Sahel',
    short_name: 'Sahel',
    initials: 'ADS',
    logo_url: 'https://r/sahel.png',
  },
  { id: 'i2', name: 'Noun Mutuelle' },
  { id: 'i3', name: 'NOUN Mutuelle SA', logo: 'https://r/noun.png' },
];

const own = 'https://own.test/1.png';
const unsafe = 'http://own.test/1.png';

// A rejected `carrier_logo_url` still lets the carrier's logo through, but an http logo on the
// carrier stops the search before its party is tried. With `i2` and the name of `i3`, both entries
// are found, the one by id first; as it has no logo, that of `i3` is used.
test.each<[string, Parameters<typeof insurerMark>[1][], string | null]>([
  ['the first record with one of its own', [{ carrier_logo_url: own }, { logo: 'https://own.test/2' }], own],
  ['one of the second record before the register', [{ carrier_id: 'i1' }, { logo: own }], own],
  ['the register by id', [null, { carrier: { id: 'i1' } }], 'https://r/sahel.png'],
  [
    'the register by a short name',
    [{ carrier_id: 'unknown', carrier_name: ' SAHEL ' }],
    'https://r/sahel.png',
  ],
  [
    'the name where the id has none',
    [{ carrier_id: 'i2', carrier_name: 'noun mutuelle sa' }],
    'https://r/noun.png',
  ],
  [
    'the insurer behind an unsafe first choice',
    [{ carrier_logo_url: unsafe, carrier: { logo_url: own } }],
    own,
  ],
  ['nothing behind an unsafe logo', [{ carrier: { logo_url: unsafe, party: { logo: own } } }], null],
  ["the insurer's party", [{ carrier: { party: { logo_url: own } } }], own],
  ['none without a record', [], null],
])('the logo: %s', (_, records, logo) => {
  expect(insurerMark(REGISTER, ...records).logoUrl).toBe(logo);
});

// Names are trimmed only at the ends, so the double space inside stays and the letters are still
// `LP`. A name of blanks counts as none and gives the point.
test.each<[string, Parameters<typeof insurerMark>[1], string | null, string]>([
  [
    "the record's name and the register's letters",
    { carrier_id: 'i1', carrier_name: 'Sahel Assur' },
    'Sahel Assur',
    'ADS',
  ],
  ['the short name of the register', { carrier_id: 'i1' }, 'Sahel', 'ADS'],
  ['the first two words', { carrier_id: 'i2' }, 'Noun Mutuelle', 'NM'],
  [
    'while the register is missing',
    { carrier: { party: { display_name: ' la  pirogue sa' } } },
    'la  pirogue sa',
    'LP',
  ],
  ['a point for nobody', { carrier_name: ' ' }, null, '•'],
])('name and letters: %s', (_, record, name, initials) => {
  expect(insurerMark(REGISTER, record)).toMatchObject({ name, initials });
});

test('one request serves every screen and card, also after a failed one', async () => {
  jest.useFakeTimers();
  // Mounts that many cards, moves the clock and returns their letters. The async form of the
  // timers lets the server's answers settle on the way.
  const shown = async (cards: number, ms: number) => {
    const marks = Array.from({ length: cards }, () =>
      renderHook(() => useInsurerMark()({ carrier_id: 'i1' })),
    );
    await act(() => jest.advanceTimersByTimeAsync(ms));
    return marks.map(({ result }) => result.current.initials);
  };
  server.answer = () => json(null, 403);
  expect(await shown(2, 100)).toEqual(['•', '•']);
  // This card mounts within ten seconds of the failure, so it only sets a timer and the count
  // stays at one.
  expect(await shown(1, 100)).toEqual(['•']);
  expect(server.sent).toHaveLength(1);

  server.answer = () => json(REGISTER);
  // The pause began at the failure, so 10,000 ms more are enough to end it. The waiting cards then
  // share one request.
  expect(await shown(2, 10_000)).toEqual(['ADS', 'ADS']);
  // The register is held by now, so the letters are there without any time passing.
  expect(await shown(1, 0)).toEqual(['ADS']);
  expect(server.sent.map(({ address }) => address)).toEqual(
    Array(2).fill('/public/institutions?type=insurer'),
  );
});
