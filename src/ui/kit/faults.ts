import { createContext, type RefObject } from 'react';
import { Dimensions, type ScrollView, type View } from 'react-native';
import { space } from '../theme';

/** Room for the field above its red text, and for a footer below. */
const ABOVE = 120;
const BELOW = 140;

/** The red texts of a screen's fields, and the way to the first of them. */
export class Faults {
  private readonly notes = new Set<View>();
  private isComing = false;

  constructor(
    private readonly scroller: RefObject<ScrollView | null>,
    private readonly column: RefObject<View | null>,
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
    const column = this.column.current;
    if (!column || this.notes.size === 0) return;
    const places = await Promise.all(
      [...this.notes].map(
        (note) =>
          new Promise<{ y: number; inWindow: number }>((resolve) =>
            note.measureLayout(column, (_x, y) =>
              note.measureInWindow((_left, inWindow) => resolve({ y, inWindow })),
            ),
          ),
      ),
    );
    const first = places.reduce((top, place) => (place.y < top.y ? place : top));
    const isSeen = first.inWindow > ABOVE && first.inWindow < Dimensions.get('window').height - BELOW;
    if (!isSeen) this.scroller.current?.scrollTo({ y: Math.max(0, first.y - ABOVE - space.x6) });
  }
}

export const FaultsContext = createContext<Faults | null>(null);
