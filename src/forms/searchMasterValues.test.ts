/*
 * Checks the search and the narrowing and grouping by parent against one small list of places. The
 * list is out of order on purpose: "Other" comes first, and one place has no parent at all.
 * Results are compared by code, so each expectation shows both which values were found and their
 * order.
 */
import { groupByParent, type MasterValue, narrowByParent } from './masterValues';
import { searchMasterValues } from './searchMasterValues';

const value = (code: string, en: string, more: Partial<MasterValue> = {}): MasterValue => ({
  code,
  label: { en, fr: '' },
  ...more,
});

/**
 * Yaoundé has a second parent in its attributes, and Yabassi alone is marked as common.
 */
const CITIES = [
  value('OTHER', 'Other'),
  value('DLA', 'Douala', { parent: 'LT', aliases: ['Littoral port'] }),
  value('EXTREME_NORD', 'Far North', { aliases: ['Maroua'] }),
  value('YDE', 'Yaoundé', { parent: 'CE', attributes: { also_parents: ['SU'] } }),
  value('YAB', 'Yabassi', { parent: 'LT', common: true }),
  value('YAA', 'Yabaa', { parent: 'LT' }),
];

// For "ya" three labels score 800 for their beginning, and Yabassi leads with 840 because it is
// common. "dualla" is two letters away from "douala", which leaves 300 - 2 * 50 = 200. Both words
// of "xx zz" are too short to be corrected, so only "Other" remains.
test.each([
  ['', ['DLA', 'EXTREME_NORD', 'YDE', 'YAB', 'YAA', 'OTHER']],
  ['YAOUNDE', ['YDE', 'OTHER']],
  ['dualla', ['DLA', 'OTHER']],
  ['extreme nord', ['EXTREME_NORD', 'OTHER']],
  ['marou', ['EXTREME_NORD', 'OTHER']],
  ['ya', ['YAB', 'YAA', 'YDE', 'OTHER']],
  ['xx zz', ['OTHER']],
])('a search for "%s"', (query, codes) => {
  expect(searchMasterValues(CITIES, query, 'en').map(({ code }) => code)).toEqual(codes);
});

// A place without a parent stays under any region, and "SU" also keeps Yaoundé through its second
// parent. The parent "OTHER" narrows nothing.
test.each([
  ['SU', ['OTHER', 'EXTREME_NORD', 'YDE']],
  ['OTHER', CITIES.map(({ code }) => code)],
])('the places below %s', (parent, codes) => {
  expect(narrowByParent(CITIES, parent).map(({ code }) => code)).toEqual(codes);
});

test('places stand under the names of their regions, in the order of the list', () => {
  const regions = [value('LT', 'Littoral')];
  // CE is not among the regions, so its code becomes the title. Littoral has an empty French label
  // and shows the English one.
  const sections = groupByParent(CITIES, regions, 'fr').map(({ title, data }) => [title, data.length]);
  expect(sections).toEqual([
    ['', 2],
    ['Littoral', 3],
    ['CE', 1],
  ]);
  expect(groupByParent(regions, regions, 'en')).toEqual([{ title: '', data: regions }]);
});
