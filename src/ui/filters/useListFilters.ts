import { startTransition, useEffect, useRef, useState } from 'react';
import { forgetWithPerson } from '@/core/forgetting';
import {
  type FilterMemory,
  NO_MEMORY,
  readMemory,
  withoutSaved,
  withRecent,
  withSaved,
  writeMemory,
} from './filterMemory';
import { isEmptySet, type SavedFilterSet } from './filterSets';
import type { FilterSection, FilterValues } from './filterTypes';
import { activeFilterCount, emptyFilters, type InitialFilters, removeFilter } from './selection';

export const SEARCH_DEBOUNCE_MS = 250;

/** The filters of each list, for as long as the app runs. */
const leftBehind = new Map<string, { values: FilterValues; text: string }>();
forgetWithPerson(() => leftBehind.clear());

/** A list's filters: what is selected and searched, and the sets that the list remembers. */
export function useListFilters(
  listKey: string,
  sections: readonly FilterSection[],
  initial?: InitialFilters,
) {
  const [values, select] = useState<FilterValues>(() =>
    initial
      ? { ...emptyFilters(sections), ...initial.values }
      : (leftBehind.get(listKey)?.values ?? emptyFilters(sections)),
  );
  const [text, setText] = useState(() => initial?.text ?? leftBehind.get(listKey)?.text ?? '');
  const [query, setQuery] = useState(text);
  const [open, setOpen] = useState(false);
  const [memory, changeMemory] = useMemory(listKey);

  // What a link brings holds for this visit only.
  const [isLinked] = useState(initial !== undefined);
  useEffect(() => {
    if (!isLinked) leftBehind.set(listKey, { values, text });
  }, [isLinked, listKey, values, text]);

  useEffect(() => {
    if (text === '') return setQuery('');
    // Typing goes on while a long list is filtered.
    const timer = setTimeout(() => startTransition(() => setQuery(text)), SEARCH_DEBOUNCE_MS);
    return () => clearTimeout(timer);
  }, [text]);

  const remember = (set: SavedFilterSet) => {
    if (!isEmptySet(set, sections)) changeMemory((held) => withRecent(held, set));
  };
  const setValues = (next: FilterValues) => {
    select(next);
    remember({ name: '', text, values: next });
  };
  const count = activeFilterCount(values, sections);

  return {
    values,
    /** Selects, and remembers the selection among the recent ones. */
    setValues,
    text,
    setText,
    /** The search text once typing has paused: what the list is filtered with. */
    query,
    pick: (key: string): string | undefined =>
      values[key]?.[0] ?? sections.find((section) => section.key === key)?.options[0]?.value,
    remove: (section: FilterSection, value: string) => setValues(removeFilter(values, section, value)),
    active: count > 0 || text.trim() !== '',
    open,
    setOpen,
    count,
    saved: memory.saved,
    recent: memory.recent,
    /** Sections that the list no longer has are left out. */
    reapply: (set: SavedFilterSet) => {
      const keys = new Set(sections.map(({ key }) => key));
      const known = Object.entries(set.values).filter(([key]) => keys.has(key));
      select({ ...emptyFilters(sections), ...Object.fromEntries(known) });
      setText(set.text);
    },
    save: (name: string) => {
      const set = { name, text, values };
      if (!isEmptySet(set, sections)) changeMemory((held) => withSaved(held, set));
    },
    unsave: (set: SavedFilterSet) => changeMemory((held) => withoutSaved(held, set)),
    clear: () => {
      select(emptyFilters(sections));
      setText('');
    },
    remember,
  };
}

export type ListFilterState = ReturnType<typeof useListFilters>;

function useMemory(listKey: string) {
  const [shown, show] = useState(NO_MEMORY);
  const held = useRef(Promise.resolve(NO_MEMORY));

  useEffect(() => {
    held.current = readMemory(listKey);
    void held.current.then(show);
  }, [listKey]);

  // A change waits for the stored sets, or it would write over them.
  const change = (next: (memory: FilterMemory) => FilterMemory) => {
    held.current = held.current.then(next);
    void held.current.then((memory) => {
      show(memory);
      writeMemory(listKey, memory);
    });
  };
  return [shown, change] as const;
}
