/*
 * Keeps the ids of paused products; a product not listed is on sale, and pausing one twice still
 * leaves a single entry.
 */
import { type Box, slice } from '../box';

/** Products whose sale their insurer has paused. */
const paused = slice<string[]>('pausedProducts', () => []);

export const isOnSale = (box: Box, productId: string) => !paused(box).includes(productId);

export function setOnSale(box: Box, productId: string, onSale: boolean): void {
  const others = paused(box).filter((id) => id !== productId);
  box.state.pausedProducts = onSale ? others : [...others, productId];
}
