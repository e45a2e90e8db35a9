/*
 * Counts wrong guesses for each `who` and locks that key after too many. A right guess outside a
 * lock clears the count.
 */
import { type Box, slice } from './box';
import { Refusal } from './http';
import { REFUSALS } from './refusals';

const ALLOWED = 5;
const LOCK_MS = 60_000;

const tries = slice<Record<string, { wrong: number; lockedUntil: number }>>('tries', () => ({}));

/** Refuses a wrong guess; the fifth in a row locks for a minute, for right ones too. */
export function countTry(box: Box, who: string, right: boolean, refusal: Refusal): void {
  const { wrong, lockedUntil } = tries(box)[who] ?? { wrong: 0, lockedUntil: 0 };
  // Checked before `right`, and tries during a lock neither count nor lengthen it.
  if (lockedUntil > box.now()) throw locked(lockedUntil - box.now());
  if (right) {
    delete tries(box)[who];
    return;
  }
  // With four wrong before, this one makes five: the lock starts and the count returns to zero.
  const lock = wrong + 1 === ALLOWED;
  tries(box)[who] = lock
    ? { wrong: 0, lockedUntil: box.now() + LOCK_MS }
    : { wrong: wrong + 1, lockedUntil: 0 };
  throw lock ? locked(LOCK_MS) : refusal;
}

const locked = (ms: number) =>
  new Refusal(429, 'TOO_MANY_ATTEMPTS', REFUSALS.tooMany, undefined, {
    'Retry-After': String(Math.ceil(ms / 1000)),
  });
