/*
 * Checks how stored records of differing age and completeness become one form, and that a list
 * survives whichever wrapping it arrives in.
 */
import type { AssetRecord } from '@/core/api/assets';
import { normalizeAsset, normalizeAssetList } from './assets';

// The year 0 is kept by `??`, so the 2015 among the facts is never consulted, and 0 then fails the
// test for a positive year.
test.each<[string, Partial<AssetRecord>, object]>([
  [
    'one as the customer wrote it',
    { display_name: 'My car', external_reference: 'LT 1' },
    {
      type: 'VEHICLE',
      status: '',
      label: 'My car',
      registration_number: 'LT 1',
      make: undefined,
      year: undefined,
    },
  ],
  ['a plate among the facts', { facts: { registration_number: ' lt 1 ' } }, { registration_number: 'lt 1' }],
  ['a blank plate', { facts: { registration_number: '  ' } }, { registration_number: undefined }],
  ['an older record’s year', { facts: { manufacture_year: '2012' } }, { year: 2012 }],
  ['a year that is none', { year: 0, facts: { year: 2015 } }, { year: undefined }],
  ['an empty label, which stays', { label: '', display_name: 'My car' }, { label: '' }],
])('reads %s', (_, record, expected) => {
  // Only the members named in a row are compared, so each row can stay silent about the rest.
  expect(normalizeAsset({ id: '1', ...record })).toMatchObject(expected);
});

test('a list comes bare, wrapped or not at all', () => {
  const asset = { id: '1' };
  expect(normalizeAssetList({ data: [asset] })).toEqual(normalizeAssetList([asset]));
  expect(normalizeAssetList({ data: 'none' })).toEqual([]);
});
