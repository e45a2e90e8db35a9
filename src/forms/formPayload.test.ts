/*
 * Checks the values of a form from its start to its sending: defaults and a profile fill it, and
 * its answers become the payload. It also covers how a server's list of records turns into
 * choices. The small schemas go through the real normalizing, so their fields are written with the
 * server's key names, such as compose_into.
 */
import { endpointValues } from './endpointValues';
import { buildFormPayload, initialFormValues, profileToValues } from './formPayload';
import { normalizeFormSchema } from './formSchema';

/**
 * Puts all fields into one step, and throws instead of returning null so that the tests need no
 * check of their own.
 */
function schemaOf(...fields: object[]) {
  const schema = normalizeFormSchema({ steps: [{ fields }] }, 'f');
  if (!schema) throw new Error('Not a form');
  return schema;
}

/**
 * Sources are joined in the reverse of their order here, so the city comes before the region. With
 * submit off, city is not sent as a field of its own, but its text still goes into the address.
 */
const ADDRESS = schemaOf(
  { key: 'address' },
  { key: 'region', type: 'select', options: ['LT'], compose_into: 'address' },
  { key: 'city', type: 'select', options: ['DLA', 'OTHER'], compose_into: 'address', submit: false },
);

test.each([
  [
    'own text, city, region, by their names',
    { address: 'Rue Joss', region: 'LT', city: 'DLA' },
    'Rue Joss, Douala, LT',
  ],
  [
    'a text that was sent before, with the names in it',
    { address: 'Rue Joss, Douala, LT', region: 'LT', city: 'DLA' },
    'Rue Joss, Douala, LT',
  ],
  ['a city that is not listed', { region: 'LT', city: 'OTHER', city_other: 'Manoka' }, 'Manoka, LT'],
])('an address of %s', (_, values, address) => {
  // Only DLA is given a name, so LT stands in the address as its code.
  expect(buildFormPayload(ADDRESS, values, values.city === 'DLA' ? { city: 'Douala' } : {})).toEqual({
    address,
    region: 'LT',
  });
});

test('texts are sent as typed, identifiers as codes, and empty or hidden fields not at all', () => {
  // The source of "joined" holds no value, so its text is empty and is left out. "hidden" has a
  // value, but would need the name to be "x".
  const schema = schemaOf(
    { key: 'name' },
    { key: 'plate', free_text: { reason: 'IDENTIFIER' } },
    { key: 'joined', compose_from: ['none'] },
    { key: 'hidden', visible_when: { name: 'x' } },
  );
  expect(buildFormPayload(schema, { name: 'Awa', plate: 'lt 1', hidden: 'x' })).toEqual({
    name: 'Awa',
    plate: 'LT 1',
  });
});

test('what is known already wins over the defaults, unless it is empty', () => {
  const schema = schemaOf({ key: 'a', default: 0 }, { key: 'b', default: 'B' });
  // The empty "a" leaves its default in place, as the text "0". "c" is kept although the schema
  // has no such field, and the null is dropped.
  expect(initialFormValues(schema, { a: '', b: 'known', c: 'more', d: null })).toEqual({
    a: '0',
    b: 'known',
    c: 'more',
  });
});

test('a profile fills its form', () => {
  // Texts that the profile lacks come out empty, the time is cut off the date, and the share of 50
  // becomes a text.
  expect(
    profileToValues({
      date_of_birth: '1990-01-02T00:00:00Z',
      city: 'Douala',
      beneficiaries: [{ name: 'Awa', share_percent: 50 }],
    }),
  ).toEqual({
    date_of_birth: '1990-01-02',
    occupation: '',
    region: '',
    city: 'Douala',
    address_line1: '',
    beneficiaries: '[{"name":"Awa","relationship":"","share_percent":"50"}]',
  });
  // No beneficiaries give an empty text and not "[]".
  expect(profileToValues({ beneficiaries: [] }).beneficiaries).toBe('');
  expect(profileToValues({ occupation: 'OTHER', occupation_other: 'Bayam-sellam' })).toMatchObject({
    occupation_other: 'Bayam-sellam',
  });
});

test('any list of records gives choices: a policy by its number and product, others by name', () => {
  // The last two rows give no choice: one has no usable id, the other is no record.
  const rows = [
    { id: 7, policy_number: 'P-7', product_name: { en: 'Car', fr: 'Auto' }, status: 'ACTIVE' },
    { id: 'i', name: 'Sanaga', short_name: 'SAN' },
    { id: true },
    null,
  ];
  const values = [
    {
      code: '7',
      label: { en: 'P-7 · Car', fr: 'P-7 · Auto' },
      aliases: [],
      attributes: { status: 'ACTIVE' },
    },
    { code: 'i', label: { en: 'Sanaga', fr: 'Sanaga' }, aliases: ['SAN'], attributes: {} },
  ];
  for (const answer of [rows, { data: rows }, { data: { items: rows } }]) {
    expect(endpointValues(answer, 'id')).toEqual(values);
  }
});
