import { useFocusEffect } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { type ScrollView, type ScrollViewProps, useWindowDimensions } from 'react-native';
import { onBackButton } from '@/platform/backButton';
import { nextPage, pageFromOffset, previousPage } from './paging';

/** A browser does not tell when a swipe has come to rest: it has when nothing moved for this long. */
const AT_REST_MS = 120;

/** Pages side by side, moved by swipes, by `next` and by Android's back button. */
export function usePager(count: number) {
  const window = useWindowDimensions();
  const [measured, setMeasured] = useState(0);
  const [page, setPage] = useState(0);
  const pages = useRef<ScrollView>(null);
  const width = measured || window.width;
  // Taps can come faster than drawings.
  const current = useRef(0);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);

  const show = (next: number) => {
    current.current = next;
    setPage(next);
  };
  const go = (next: number) => {
    pages.current?.scrollTo({ x: next * width, animated: true });
    show(next);
  };

  useEffect(() => {
    if (current.current > 0) pages.current?.scrollTo({ x: current.current * width, animated: false });
  }, [width]);
  useEffect(() => () => clearTimeout(rest.current), []);
  useFocusEffect(() =>
    onBackButton(() => {
      if (current.current === 0) return false;
      go(previousPage(current.current, count));
      return true;
    }),
  );

  const scrolling: ScrollViewProps = {
    horizontal: true,
    pagingEnabled: true,
    scrollEventThrottle: 16,
    onLayout: ({ nativeEvent }) => setMeasured(Math.round(nativeEvent.layout.width)),
    onScroll: ({ nativeEvent }) => {
      const { x } = nativeEvent.contentOffset;
      clearTimeout(rest.current);
      rest.current = setTimeout(() => show(pageFromOffset(x, width, count)), AT_REST_MS);
    },
  };
  return { pages, scrolling, width, page, next: () => go(nextPage(current.current, count)) };
}
