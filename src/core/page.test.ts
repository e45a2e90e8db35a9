/*
 * Checks how server answers of differing shapes become one page with its paging facts, how a
 * further page is joined on, and how a plain list is taken out of an answer. Unusable shapes must
 * give an empty list, not an error.
 */
import { mergePages, rows, unwrapPage } from './page';

const ten = Array.from({ length: 10 }, (_, id) => ({ id }));

// A `next_page_url` that is text outranks the page numbers: when empty, it ends the list even at
// page 1 of 3. A missing total becomes the item count on the last page, but null at page 2 of 5,
// where more must follow.
test.each<[string, unknown, number, object]>([
  ['a bare list', [1, 2, 3], 3, { page: 1, lastPage: 1, total: 3, hasMore: false }],
  [
    'data with meta',
    { data: ten, meta: { current_page: 1, last_page: 3, total: 25 } },
    10,
    { page: 1, lastPage: 3, total: 25, hasMore: true },
  ],
  [
    'no next address although pages are left',
    { data: ten, meta: { current_page: 1, last_page: 3, next_page_url: '' } },
    10,
    { page: 1, lastPage: 3, total: 10, hasMore: false },
  ],
  [
    'numbers as text beside the data',
    { data: ten, current_page: '2', last_page: '5' },
    10,
    { page: 2, lastPage: 5, total: null, hasMore: true },
  ],
  [
    'a page inside data',
    { data: { data: ten, meta: { current_page: 2, last_page: 2 } } },
    10,
    { page: 2, lastPage: 2, total: 10, hasMore: false },
  ],
  [
    'an object in the place of a list',
    { data: { id: 1 } },
    0,
    { page: 1, lastPage: 1, total: 0, hasMore: false },
  ],
  ['nothing', null, 0, { page: 1, lastPage: 1, total: 0, hasMore: false }],
])('reads %s', (_, body, count, info) => {
  const page = unwrapPage(body);
  expect(page.items).toHaveLength(count);
  expect(page.info).toEqual(info);
});

test('a record that moved to the next page is not shown twice', () => {
  // Only ids already held are dropped: 2 goes, while the 3 that stands twice in the further page
  // stays twice.
  const merged = mergePages([{ id: 1 }, { id: 2 }], [{ id: 2 }, { id: 3 }, { id: 3 }]);
  expect(merged.map(({ id }) => id)).toEqual([1, 2, 3, 3]);
});

test.each<[unknown, unknown[]]>([
  [[1], [1]],
  [{ data: [1] }, [1]],
  [{ data: { id: 1 } }, []],
  [{ data: 'text' }, []],
  [null, []],
])('the list in %j', (answer, expected) => {
  expect(rows(answer)).toEqual(expected);
});
