/*
 * Turns the pages of a horizontal list on a timer and follows the list when a person scrolls it.
 * The caller must give scroller to the ScrollView as its ref and spread scrolling into its props,
 * or the page and the picture part ways. The timer and the handlers share the ref now, while the
 * page state is there for drawing.
 */
import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import { motion } from '@/platform/motion';

const TURN_MS = 4_000;
const REST_AFTER_TOUCH_MS = 6_000;

/** Pages that turn by themselves while the screen is looked at, and never under a finger. */
export function useCarousel(pages: number, pageWidth: number) {
  const scroller = useRef<ScrollView>(null);
  const [page, setPage] = useState(0);
  const reduced = useReducedMotion();
  // What the timer reads between two drawings.
  const now = useRef({ page: 0, turning: false, held: false, restUntil: 0 });

  // Both are written: the state draws the page, and the timer reads the ref without having to be
  // set up again.
  const show = (next: number) => {
    now.current.page = next;
    setPage(next);
  };

  useFocusEffect(
    useCallback(() => {
      if (reduced || pages < 2) return;
      const timer = setInterval(() => {
        const { page: current, held, restUntil } = now.current;
        if (held || Date.now() < restUntil) return;
        // After the last page comes the first: of 3 pages, (2 + 1) % 3 = 0.
        const next = (current + 1) % pages;
        scroller.current?.scrollTo({ x: next * pageWidth, animated: true });
        now.current.page = next;
        now.current.turning = true;
        setPage(next);
      }, TURN_MS);
      return () => clearInterval(timer);
    }, [reduced, pages, pageWidth]),
  );

  const hold = () => {
    now.current.held = true;
    // Ends a turn that is still moving, so that follow heeds the finger at once.
    now.current.turning = false;
  };
  const release = () => {
    now.current.held = false;
    // The timer keeps its beat, so the next turn comes with the first tick after the rest, 6 to 10
    // seconds after the finger is lifted.
    now.current.restUntil = Date.now() + REST_AFTER_TOUCH_MS;
  };
  const follow: ScrollViewProps['onScroll'] = ({ nativeEvent }) => {
    const nearest = Math.round(nativeEvent.contentOffset.x / pageWidth);
    // A page that turns by itself passes others on its way.
    if (now.current.turning && nearest !== now.current.page) return;
    now.current.turning = false;
    // Pulling past an end can round to a page that doesn't exist: -200 / 350 rounds to -1, which
    // becomes 0.
    show(Math.max(0, Math.min(nearest, pages - 1)));
  };

  const scrolling: ScrollViewProps = {
    horizontal: true,
    showsHorizontalScrollIndicator: false,
    snapToInterval: pageWidth,
    snapToAlignment: 'start',
    decelerationRate: 'fast',
    disableIntervalMomentum: true,
    scrollEventThrottle: 64,
    onScroll: follow,
    onMomentumScrollEnd: follow,
    onTouchStart: hold,
    onScrollBeginDrag: hold,
    onTouchEnd: release,
    onScrollEndDrag: release,
  };
  return { scroller, scrolling, page };
}

function useReducedMotion(): boolean {
  const [reduced, setReduced] = useState(false);
  useEffect(() => {
    // Keeps a late answer from setting state after unmounting. If the setting can't be read,
    // reduced stays false.
    let shown = true;
    motion.isReduced().then(
      (setting) => shown && setReduced(setting),
      () => {},
    );
    const stop = motion.listen(setReduced);
    return () => {
      shown = false;
      stop();
    };
  }, []);
  return reduced;
}
