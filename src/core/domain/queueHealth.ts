export type QueueLevel = 'empty' | 'pending' | 'nearFull';

/** From here on people are asked to connect, while they can still add to the queue. */
const NEAR_FULL = 0.8;

export function queueHealth(operations: number, cap: number): { readonly level: QueueLevel } {
  if (operations === 0) return { level: 'empty' };
  return { level: operations < cap * NEAR_FULL ? 'pending' : 'nearFull' };
}
