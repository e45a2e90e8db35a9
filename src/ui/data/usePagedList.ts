import { useEffect, useRef, useState } from 'react';
import { createStore, useStore } from 'zustand';
import type { RecordKinds } from '@/core/changes';
import { mergePages } from '@/core/page';
import { useSeenAgain } from './useSeenAgain';

interface WithId {
  readonly id: unknown;
}

/** Pages count from 1. */
type FetchPage<Row> = (page: number) => Promise<{ items: readonly Row[]; info: { hasMore: boolean } }>;

export interface PagedListState<Row> {
  readonly items: readonly Row[];
  /** The first page is being loaded. */
  readonly loading: boolean;
  readonly loadingMore: boolean;
  readonly fetchingAll: boolean;
  /** Why the first page failed. */
  readonly error: unknown;
  /** Why a further page failed. */
  readonly moreError: unknown;
  readonly hasMore: boolean;
  /** Settles, always successfully, when the first page is there or has failed. */
  readonly reload: () => Promise<void>;
  readonly loadMore: () => Promise<void>;
  /** Brings in the further pages, up to the page `limit`, in one update: for lists that are filtered here. */
  readonly loadAll: (limit?: number) => Promise<void>;
}

function withoutRepeats<Row extends WithId>(rows: readonly Row[]): readonly Row[] {
  const ids = new Set<unknown>();
  return rows.filter(({ id }) => !ids.has(id) && ids.add(id));
}

function pagedList<Row extends WithId>(fetchPage: FetchPage<Row>) {
  return createStore<PagedListState<Row> & { close: () => void }>()((set, get) => {
    /** Raised by each load of the first page: what was asked before belongs to a list that is gone. */
    let run = 0;
    /** The last page that the list holds. */
    let lastPage = 1;

    const whileCurrent = () => {
      const mine = run;
      return () => mine === run;
    };
    const read = async (page: number) => {
      const { items, info } = await fetchPage(page);
      return { items: withoutRepeats(items), hasMore: info.hasMore };
    };
    const append = (rows: readonly Row[], page: number, hasMore: boolean) => {
      set({ items: mergePages(get().items, rows) });
      // The list may have come further by the other way of loading.
      if (page <= lastPage) return;
      lastPage = page;
      set({ hasMore });
    };

    return {
      items: [],
      loading: true,
      loadingMore: false,
      fetchingAll: false,
      error: undefined,
      moreError: undefined,
      hasMore: false,

      async reload() {
        run += 1;
        const isCurrent = whileCurrent();
        set({
          loading: true,
          loadingMore: false,
          fetchingAll: false,
          error: undefined,
          moreError: undefined,
        });
        try {
          const { items, hasMore } = await read(1);
          if (!isCurrent()) return;
          lastPage = 1;
          set({ items, hasMore, loading: false });
        } catch (error) {
          if (isCurrent()) set({ error, loading: false });
        }
      },

      async loadMore() {
        if (get().loadingMore || !get().hasMore) return;
        const isCurrent = whileCurrent();
        const page = lastPage + 1;
        set({ loadingMore: true, moreError: undefined });
        try {
          const { items, hasMore } = await read(page);
          if (!isCurrent()) return;
          append(items, page, hasMore && items.length > 0);
          set({ loadingMore: false });
        } catch (moreError) {
          if (isCurrent()) set({ moreError, loadingMore: false });
        }
      },

      async loadAll(limit = 20) {
        if (get().fetchingAll || !get().hasMore) return;
        const isCurrent = whileCurrent();
        let collected: readonly Row[] = [];
        let page = lastPage;
        let more = true;
        set({ fetchingAll: true });
        try {
          while (more && page < limit) {
            const { items, hasMore } = await read(page + 1);
            if (!isCurrent()) return;
            collected = mergePages(collected, items);
            page += 1;
            more = hasMore && items.length > 0;
          }
          append(collected, page, more);
          set({ fetchingAll: false });
        } catch (moreError) {
          if (isCurrent()) set({ moreError, fetchingAll: false });
        }
      },

      close() {
        run += 1;
      },
    };
  });
}

/**
 * A server's list, page by page. It loads by itself when the screen opens and, like `useLoad`, when the person comes
 * back and has changed such records meanwhile; a screen whose question changes reloads it.
 */
export function usePagedList<Row extends WithId>(
  fetchPage: FetchPage<Row>,
  shows?: RecordKinds,
): PagedListState<Row> {
  const latest = useRef(fetchPage);
  const [list] = useState(() => pagedList<Row>((page) => latest.current(page)));
  useEffect(() => {
    latest.current = fetchPage;
  });
  useEffect(() => {
    void list.getState().reload();
    return list.getState().close;
  }, [list]);
  useSeenAgain(shows, list.getState().reload);
  return useStore(list);
}
