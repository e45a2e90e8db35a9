/*
 * Checks `tidyAnswer` in two ways: a table pairs raw answers with the form the app reads, and a
 * scan takes member declarations from source text and runs their names through the function. Types
 * are gone at run time, so the scan depends on how those declarations are laid out.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { tidyAnswer } from './tidyAnswer';

// `os_version: 14` becomes '14' but `set_version: 2` stays, since `version` counts as a text only
// after app, minimum or os. Places 0 and 2 give a list of two: the gap closes.
test.each<[string, unknown, unknown]>([
  [
    'texts written as numbers, and no amounts',
    {
      id: 7,
      policy_number: 20270001,
      os_version: 14,
      set_version: 2,
      premium_minor: 1200,
      regulator_number: 42,
    },
    {
      id: '7',
      policy_number: '20270001',
      os_version: '14',
      set_version: 2,
      premium_minor: 1200,
      regulator_number: 42,
    },
  ],
  [
    'gaps in lists, however deep',
    { items: [null, { phones: [699123456, null] }] },
    { items: [{ phones: ['699123456'] }] },
  ],
  [
    'lists written as objects under their places',
    { data: { 0: { id: 'a' }, 2: { id: 'c' } } },
    { data: [{ id: 'a' }, { id: 'c' }] },
  ],
  [
    'nothing of what is sent again',
    { risk_facts: { house_number: 12, ages: [30, 4] } },
    { risk_facts: { house_number: 12, ages: [30, 4] } },
  ],
  [
    'nothing of what decides whether a field is asked for',
    { visible_if: { marital_status: { not_empty: true }, activities: { contains: 'FIRE' } } },
    { visible_if: { marital_status: { not_empty: true }, activities: { contains: 'FIRE' } } },
  ],
  ['a record where a status belongs', { claim_status: { code: 'PAID' } }, { claim_status: null }],
  [
    'nothing of what may only be shown',
    { items: 14, reasons: 'Late', members: {}, timeline: { next: 'May' } },
    { items: 14, reasons: 'Late', members: {}, timeline: { next: 'May' } },
  ],
])('mends %s', (_, answer, read) => {
  expect(tidyAnswer(answer)).toEqual(read);
});

/** A member's name decides what it is read as, and the compiler cannot see that. */
test('every member of a record keeps the kind that its type says', () => {
  const files = readdirSync(join(__dirname, 'api')).filter((file) => !file.includes('.test.'));
  const records = [...files.map((file) => `api/${file}`), 'domain/purchaseRecords.ts', 'sessionTypes.ts'];
  // Takes indented members, one per line, whose type begins with number or string, `string | null`
  // too; arrays and unions of both are skipped.
  const members = records.flatMap((file) => [
    ...readFileSync(join(__dirname, file), 'utf8').matchAll(
      /^ +(?:readonly )?(\w+)\??: (number|string)\b(?!\[)(?! \| (?:number|string))/gm,
    ),
  ]);
  const wrong = members.filter(([, name = '', kind]) => {
    const answer = { [name]: kind === 'number' ? 7 : 'seven' };
    // Its result goes unused because the record is changed in place: a `number` member whose name
    // ends in a word of `TEXTS` now holds '7'.
    tidyAnswer(answer);
    return typeof answer[name] !== kind;
  });
  expect(wrong.map(([member]) => member.trim())).toEqual([]);
});
