import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { forgetWithPerson } from '@/core/forgetting';
import { useReturn } from './useReturn';

/** Where each list was left, for as long as the app runs. */
const offsets = new Map<string, number>();
forgetWithPerson(() => offsets.clear());

interface ScrollingList {
  scrollToOffset?(to: { offset: number; animated: boolean }): void;
  scrollTo?(to: { y: number; animated: boolean }): void;
}

/**
 * Brings a list back to where it was left, and calls `onRefocus` whenever its screen is returned to.
 * The result goes onto the list: `<FlashList {...useListState('customer.policies')} />`. A list without a key opens
 * at its top, and leaves no place behind.
 */
export function useListState(listKey: string | undefined, onRefocus?: () => void) {
  const list = useRef<ScrollingList | null>(null);
  const restored = useRef(false);
  useReturn(() => onRefocus?.());

  return {
    ref: (attached: ScrollingList | null) => {
      list.current = attached;
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      if (listKey) offsets.set(listKey, nativeEvent.contentOffset.y);
    },
    onContentSizeChange: (_width: number, height: number) => {
      const offset = listKey && offsets.get(listKey);
      if (restored.current || !offset || height < offset) return;
      restored.current = true;
      if (list.current?.scrollToOffset) list.current.scrollToOffset({ offset, animated: false });
      else list.current?.scrollTo?.({ y: offset, animated: false });
    },
    scrollEventThrottle: 100,
  };
}
