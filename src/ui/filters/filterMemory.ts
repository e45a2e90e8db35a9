/*
 * Keeps saved and recent filter sets per list as JSON in the platform's storage. The `with…`
 * functions return new memories and store nothing, so the caller must pass the result to
 * `writeMemory`.
 */
import { FILTER_SETS } from '@/core/preferences';
import { plainItems } from '@/platform/plainItems';
import { isSameSet, type SavedFilterSet } from './filterSets';

/** What a list remembers from one run of the app to the next, newest first. */
export interface FilterMemory {
  saved: readonly SavedFilterSet[];
  recent: readonly SavedFilterSet[];
}

const MAX_SAVED = 10;
const MAX_RECENT = 5;

export const NO_MEMORY: FilterMemory = { saved: [], recent: [] };

const storageKey = (listKey: string) => FILTER_SETS + listKey;

/**
 * Names are ignored, so saving the same selection under a new name replaces the old entry.
 */
const without = (sets: readonly SavedFilterSet[], set: SavedFilterSet) =>
  sets.filter((other) => !isSameSet(other, set));

/**
 * Removing the old copy first moves a repeated set to the front without a duplicate. With five
 * different sets kept, a sixth pushes out the oldest.
 */
export function withRecent(memory: FilterMemory, set: SavedFilterSet): FilterMemory {
  return { ...memory, recent: [set, ...without(memory.recent, set)].slice(0, MAX_RECENT) };
}

export function withSaved(memory: FilterMemory, set: SavedFilterSet): FilterMemory {
  return { ...memory, saved: [set, ...without(memory.saved, set)].slice(0, MAX_SAVED) };
}

export function withoutSaved(memory: FilterMemory, set: SavedFilterSet): FilterMemory {
  return { ...memory, saved: without(memory.saved, set) };
}

/** A memory that cannot be read is no memory: the next write replaces it. */
export async function readMemory(listKey: string): Promise<FilterMemory> {
  try {
    const stored: Partial<FilterMemory> | null = JSON.parse(
      (await plainItems.get(storageKey(listKey))) ?? 'null',
    );
    // Nothing stored is parsed as null and gives two empty lists; a missing list is filled in on
    // its own.
    return { saved: stored?.saved ?? [], recent: stored?.recent ?? [] };
  } catch {
    return NO_MEMORY;
  }
}

/**
 * Callers do not wait for the write, and a failed one is dropped silently.
 */
export function writeMemory(listKey: string, { saved, recent }: FilterMemory): void {
  plainItems.set(storageKey(listKey), JSON.stringify({ saved, recent })).catch(() => {});
}
