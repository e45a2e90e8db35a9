/*
 * Issues one-time codes and checks them against challenges kept in the box's state. Each challenge
 * belongs to a purpose and a recipient; sending replaces the pair's earlier one, and a successful
 * check removes it.
 */
import { type Box, slice } from './box';
import { Refusal } from './http';
import { REFUSALS } from './refusals';
import { countTry } from './tries';

/** Every one-time code of the sandbox. */
export const CODE = '123456';
const CODE_SECONDS = 300;

interface Challenge {
  readonly id: string;
  readonly purpose: string;
  readonly to: string;
  readonly until: number;
}

const challenges = slice<Challenge[]>('challenges', () => []);

const drop = (box: Box, purpose: string, to: string) => {
  box.state.challenges = challenges(box).filter((each) => each.purpose !== purpose || each.to !== to);
};

/** Sends a code, which ends the one sent before it. */
export function sendCode(box: Box, purpose: string, to: string) {
  drop(box, purpose, to);
  const id = box.id('challenge');
  challenges(box).push({ id, purpose, to, until: box.now() + CODE_SECONDS * 1000 });
  return { challenge_id: id, expires_in: CODE_SECONDS };
}

/** Lets a code pass once. */
export function spendCode(box: Box, purpose: string, to: string, challengeId: string, code: string): void {
  const challenge = challenges(box).find(
    (each) => each.id === challengeId && each.purpose === purpose && each.to === to,
  );
  // A code has already ended at exactly 300 seconds. This comes before countTry, so a late code is
  // not counted as a try.
  if (challenge && challenge.until <= box.now()) {
    throw new Refusal(422, 'OTP_EXPIRED', REFUSALS.codeExpired);
  }
  // A challenge that is not found counts as a wrong code and gets the same refusal.
  const right = Boolean(challenge) && code === CODE;
  countTry(box, `${purpose} ${to}`, right, new Refusal(422, 'INVALID_OTP', REFUSALS.wrongCode));
  drop(box, purpose, to);
}
