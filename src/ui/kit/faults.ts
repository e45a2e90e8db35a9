import { createContext, type RefObject, useRef, useState } from 'react';
import type { ScrollView, View } from 'react-native';

/** Room for the field above its red text. */
const ABOVE = 120;

const placeOf = (view: Pick<View, 'measureInWindow'>) =>
  new Promise<{ top: number; bottom: number }>((resolve) =>
    view.measureInWindow((_x, y, _width, height) => resolve({ top: y, bottom: y + height })),
  );

/** The red texts of a screen's fields, and the way to the first of them. */
class Faults {
  private readonly notes = new Set<View>();
  private isComing = false;

  constructor(
    private readonly scroller: RefObject<ScrollView | null>,
    /** All that scrolls. */
    private readonly content: RefObject<View | null>,
  ) {}

  /** Called by each red text when it appears; gives the function that takes it out. */
  add(note: View): () => void {
    this.notes.add(note);
    this.show();
    return () => {
      this.notes.delete(note);
    };
  }

  /** Brings the topmost one in sight, once all that belong to a press are there. */
  show(): void {
    if (this.isComing) return;
    this.isComing = true;
    setTimeout(() => {
      this.isComing = false;
      void this.scrollToFirst();
    });
  }

  private async scrollToFirst() {
    const scroller = this.scroller.current;
    // What the keyboard and a bar of buttons leave of the screen.
    const frame = scroller?.getNativeScrollRef();
    if (!frame || !this.content.current || this.notes.size === 0) return;
    const [seen, content, notes] = await Promise.all([
      placeOf(frame),
      placeOf(this.content.current),
      Promise.all([...this.notes].map(placeOf)),
    ]);
    const first = notes.reduce((top, place) => (place.top < top.top ? place : top));
    const isSeen = first.top >= seen.top + ABOVE && first.bottom <= seen.bottom;
    if (!isSeen) scroller?.scrollTo({ y: Math.max(0, first.top - content.top - ABOVE) });
  }
}

export const FaultsContext = createContext<Faults | null>(null);

/** For the frame of a screen that scrolls: the refs go onto its scroll view and onto all that is in it. */
export function useFaults(scrollRef?: RefObject<ScrollView | null>) {
  const ownRef = useRef<ScrollView>(null);
  const scroller = scrollRef ?? ownRef;
  const content = useRef<View>(null);
  const [faults] = useState(() => new Faults(scroller, content));
  return { faults, scroller, content };
}
