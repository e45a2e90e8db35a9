/*
 * Checks that a code held by the form is turned into its name through the loaded list, with no
 * pick made beforehand.
 */
import { json, testServer } from '@/core/testServer';
import { composedNames } from './composedNames';
import { parseFields } from './contractField';

const server = testServer();

test('an address names a town that was chosen before the form was opened', async () => {
  const values = [{ code: 'DLA', label: { en: 'Douala', fr: 'Douala' } }];
  const domain = { code: 'places', lists: [{ code: 'city', values }] };
  server.answer = ({ address }) => json(address.endsWith('versions') ? {} : domain);
  const source = { domain: 'places', list: 'city' };
  const fields = parseFields([
    { key: 'address' },
    { key: 'city', type: 'select_master', source, compose_into: 'address' },
    { key: 'birthplace', type: 'select_master', source },
  ]);
  // The birthplace holds the same code but goes into no other text, so it is left out.
  expect(await composedNames(fields, { city: 'DLA', birthplace: 'DLA' }, 'fr')).toEqual({ city: 'Douala' });
});
