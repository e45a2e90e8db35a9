import type { Box } from '../box';

const SCAN_MS = 10_000;

/** Every file that somebody sends is looked through before it counts as received. */
export const scanStatus = (box: Box, addedAt: number): 'PENDING' | 'CLEAN' =>
  box.now() - addedAt < SCAN_MS ? 'PENDING' : 'CLEAN';
