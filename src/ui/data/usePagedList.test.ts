import { act, renderHook } from '@testing-library/react-native';
import { usePagedList } from './usePagedList';

interface Page {
  items: { id: number }[];
  info: { hasMore: boolean };
}
const page = (ids: number[], hasMore: boolean): Page => ({
  items: ids.map((id) => ({ id })),
  info: { hasMore },
});

/** A server whose answers come when the test says so. */
function openList(answer?: (page: number) => Page | Error) {
  // Requests in the order they were made, whichever method made them; the index is not the page
  // number.
  const asked: { page: number; answer: (page: Page | Error) => Promise<void> }[] = [];
  const view = renderHook(() =>
    usePagedList(
      (number) =>
        new Promise<Page>((resolve, reject) => {
          const settle = (result: Page | Error) =>
            result instanceof Error ? reject(result) : resolve(result);
          // Settles before the request is noted, so `asked` also counts requests that were
          // answered at once.
          if (answer) settle(answer(number));
          asked.push({ page: number, answer: async (result) => act(async () => settle(result)) });
        }),
    ),
  );
  const list = () => view.result.current;
  return { asked, list, ids: () => list().items.map(({ id }) => id), close: view.unmount };
}

/**
 * Lets pending answers reach the state before the next expectation reads it.
 */
const settled = (work?: () => Promise<void>) => act(async () => void (await work?.()));

test('brings the pages in one after the other, each record once', async () => {
  const pages = [page([1, 2, 2], true), page([2, 3], true), page([], true)];
  const { list, ids } = openList((number) => pages[number - 1] as Page);
  await settled();
  expect(ids()).toEqual([1, 2]);
  await settled(list().loadMore);
  expect(ids()).toEqual([1, 2, 3]);
  expect(list().hasMore).toBe(true);
  // Page 3 is empty though it claims more; an empty further page ends the list, or loading would
  // never stop.
  await settled(list().loadMore);
  expect(list()).toMatchObject({ hasMore: false, loadingMore: false });
});

test('loading everything stops at the limit and lands in one update', async () => {
  const { list, ids, asked } = openList((number) => page([number], true));
  await settled();
  await settled(() => list().loadAll(4));
  expect(ids()).toEqual([1, 2, 3, 4]);
  expect(list()).toMatchObject({ hasMore: true, fetchingAll: false });
  // Page 4 is already held, so the second call asks for nothing and the count stays at 4.
  await settled(() => list().loadAll(4));
  expect(asked).toHaveLength(4);
  await settled(list().loadMore);
  expect(ids()).toEqual([1, 2, 3, 4, 5]);
});

test('when a further page fails, the list stays as it was and can go on', async () => {
  let broken = true;
  const failure = new Error('offline');
  const { list, ids } = openList((number) => (broken && number === 3 ? failure : page([number], number < 3)));
  await settled();
  await settled(() => list().loadAll());
  // Page 2 did arrive, but it is dropped along with the failed page 3, so the next attempt starts
  // from page 2 again.
  expect(ids()).toEqual([1]);
  expect(list()).toMatchObject({ moreError: failure, hasMore: true, fetchingAll: false });
  broken = false;
  await settled(() => list().loadAll());
  expect(ids()).toEqual([1, 2, 3]);
});

test('a reload brings back as many pages as the list held, in one update', async () => {
  let first = 1;
  const { list, ids, asked } = openList((number) => page([number === 1 ? first : number], number < 4));
  await settled();
  await settled(list().loadMore);
  await settled(list().loadMore);
  first = 9;
  await settled(list().reload);
  expect(ids()).toEqual([9, 2, 3]);
  // Three pages were held, so the reload asks for 1 to 3 anew, and the next page is still 4.
  expect(asked.map(({ page: number }) => number)).toEqual([1, 2, 3, 1, 2, 3]);
  await settled(list().loadMore);
  expect(ids()).toEqual([9, 2, 3, 4]);
});

test('what was asked before a reload does not get into the new list', async () => {
  const { list, ids, asked } = openList();
  await asked[0]?.answer(page([1], true));
  // Not awaited: the promise stays open until the test answers the request.
  await settled(async () => void list().loadMore());
  await settled(async () => void list().reload());
  expect(list()).toMatchObject({ loading: true, loadingMore: false });
  // `asked[1]` is page 2 of the old list, `asked[2]` page 1 of the reload.
  await asked[2]?.answer(page([7], true));
  await asked[1]?.answer(page([2], false));
  expect(ids()).toEqual([7]);
  expect(list().hasMore).toBe(true);
});

test('a page that comes after the whole list does not turn it back', async () => {
  const { list, ids, asked } = openList();
  await asked[0]?.answer(page([1], true));
  await settled(async () => void list().loadMore());
  await settled(async () => void list().loadAll());
  await asked[2]?.answer(page([2], true));
  await asked[3]?.answer(page([3], false));
  // The late page 2 says there is more, but the list already reaches page 3, so `hasMore` stays
  // false.
  await asked[1]?.answer(page([2], true));
  expect(ids()).toEqual([1, 2, 3]);
  expect(list()).toMatchObject({ hasMore: false, loadingMore: false });
});

test('a failed refresh keeps the rows', async () => {
  const { list, ids, asked } = openList();
  await asked[0]?.answer(page([1], false));
  await settled(async () => void list().reload());
  await asked[1]?.answer(new Error('offline'));
  expect(ids()).toEqual([1]);
  expect(list().error).toEqual(new Error('offline'));
});
