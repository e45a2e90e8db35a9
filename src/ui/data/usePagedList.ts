import { useEffect, useRef, useState } from 'react';
import { createStore, useStore } from 'zustand';
import { nextMoment, type RecordKinds } from '@/core/changes';
import { mergePages } from '@/core/page';
import { useSeenAgain } from './useSeenAgain';

interface WithId {
  readonly id: unknown;
}

/** Pages count from 1. */
type FetchPage<Row> = (page: number) => Promise<{ items: readonly Row[]; info: { hasMore: boolean } }>;

export interface PagedListState<Row> {
  readonly items: readonly Row[];
  /** When the list last came, in milliseconds since 1970. */
  readonly loadedAt?: number;
  /** The list is being loaded, or loaded again. */
  readonly loading: boolean;
  readonly loadingMore: boolean;
  readonly fetchingAll: boolean;
  /** Why that failed. */
  readonly error: unknown;
  /** Why a further page failed. */
  readonly moreError: unknown;
  readonly hasMore: boolean;
  /** Loads again as many pages as the list holds. Settles, always successfully, when they are there or one failed. */
  readonly reload: () => Promise<void>;
  readonly loadMore: () => Promise<void>;
  /** Brings in the further pages, up to the page `limit`, in one update: for lists that are filtered here. */
  readonly loadAll: (limit?: number) => Promise<void>;
}

interface Pages<Row> {
  items: readonly Row[];
  /** The last of them. */
  page: number;
  hasMore: boolean;
}

function withoutRepeats<Row extends WithId>(rows: readonly Row[]): readonly Row[] {
  const ids = new Set<unknown>();
  return rows.filter(({ id }) => !ids.has(id) && ids.add(id));
}

function pagedList<Row extends WithId>(fetchPage: FetchPage<Row>) {
  return createStore<PagedListState<Row> & { begunAt: number; close: () => void }>()((set, get) => {
    /** Raised by each load of the whole list: what was asked before belongs to a list that is gone. */
    let run = 0;
    /** The last page that the list holds. */
    let lastPage = 1;

    const whileCurrent = () => {
      const mine = run;
      return () => mine === run;
    };
    /** The pages after `page`, up to `last`; null when the list has been asked for anew meanwhile. */
    const readOn = async (page: number, last: number): Promise<Pages<Row> | null> => {
      const isCurrent = whileCurrent();
      const read: Pages<Row> = { items: [], page, hasMore: true };
      while (read.hasMore && read.page < last) {
        const { items, info } = await fetchPage(read.page + 1);
        if (!isCurrent()) return null;
        read.items = mergePages(read.items, withoutRepeats(items));
        read.page += 1;
        read.hasMore = info.hasMore && (read.page === 1 || items.length > 0);
      }
      return read;
    };
    const append = ({ items, page, hasMore }: Pages<Row>) => {
      set({ items: mergePages(get().items, items) });
      // The list may have come further by the other way of loading.
      if (page <= lastPage) return;
      lastPage = page;
      set({ hasMore });
    };

    return {
      begunAt: 0,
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
          begunAt: nextMoment(),
          loading: true,
          loadingMore: false,
          fetchingAll: false,
          error: undefined,
          moreError: undefined,
        });
        try {
          const loaded = await readOn(0, lastPage);
          if (!loaded) return;
          lastPage = loaded.page;
          set({ items: loaded.items, hasMore: loaded.hasMore, loadedAt: Date.now(), loading: false });
        } catch (error) {
          if (isCurrent()) set({ error, loading: false });
        }
      },

      async loadMore() {
        if (get().loadingMore || !get().hasMore) return;
        const isCurrent = whileCurrent();
        set({ loadingMore: true, moreError: undefined });
        try {
          const next = await readOn(lastPage, lastPage + 1);
          if (!next) return;
          append(next);
          set({ loadingMore: false });
        } catch (moreError) {
          if (isCurrent()) set({ moreError, loadingMore: false });
        }
      },

      async loadAll(limit = 20) {
        if (get().fetchingAll || !get().hasMore) return;
        const isCurrent = whileCurrent();
        set({ fetchingAll: true });
        try {
          const rest = await readOn(lastPage, limit);
          if (!rest) return;
          append(rest);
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
  useSeenAgain(shows, list.getState().reload, () => list.getState().begunAt);
  return useStore(list);
}
