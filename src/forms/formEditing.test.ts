/*
 * Checks how answers and late values change a form whose fields depend on each other. The cases
 * share one chain, region over city over street, with phone apart from it to show that unrelated
 * fields keep their values.
 */
import { parseFields } from './contractField';
import { withAnswer, withLateValues } from './formEditing';

const fields = parseFields([
  { key: 'region' },
  { key: 'city', parent_field: 'region' },
  { key: 'street', depends_on: 'city' },
  { key: 'phone' },
]);
const open = (values: Record<string, string>) => ({ values, touched: new Set<string>() });

test('another region empties its towns and their streets; the same one again empties nothing', () => {
  const form = open({ region: 'LT', city: 'OTHER', city_other: 'Bonamoussadi', street: 'Rue 1', phone: '6' });
  // Only the values stay equal; region still counts as touched afterwards.
  expect(withAnswer(form, fields, 'region', 'LT').values).toEqual(form.values);
  expect(withAnswer(form, fields, 'region', 'CE').values).toMatchObject({
    region: 'CE',
    city: '',
    city_other: '',
    street: '',
    phone: '6',
  });
});

test.each([
  ['fill what is empty', ['phone', '677'], { region: 'LT', city: 'DLA', phone: '677' }],
  ['leave a field alone that was emptied', ['phone', ''], { region: 'LT', city: 'DLA', phone: '' }],
  ['leave the region of a town alone', ['city', 'YDE'], { region: '', city: 'YDE', phone: '699' }],
  ['put no town under another region', ['region', 'CE'], { region: 'CE', city: '', phone: '699' }],
])('values that come late %s', (_, [key = '', value = ''], expected) => {
  // The user answers first. In the last row, region CE empties city and so marks it as touched:
  // the late DLA is skipped, while phone still takes 699.
  const typed = withAnswer(open({ region: '' }), fields, key, value);
  const late = { region: 'LT', city: 'DLA', phone: '699' };
  expect(withLateValues(typed, fields, late).values).toMatchObject(expected);
});

test('a late region takes the town that was filled in for another one with it', () => {
  // Nothing is touched here, so CE may replace LT. The late values bring no city, so DLA gives way
  // to an empty text.
  const filledIn = open({ region: 'LT', city: 'DLA' });
  expect(withLateValues(filledIn, fields, { region: 'CE' }).values).toMatchObject({ region: 'CE', city: '' });
});
