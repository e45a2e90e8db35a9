import { type Box, slice } from '../box';

/** The insurer whose people sign in to the app, and may do their work themselves. */
export const STAFFED = 'insurer-sahel';

export const insurerDesk = slice('insurerDesk', () => ({ by_hand: false }));

/** Whether this insurer's work waits for its people; all others go on by themselves. */
export const isByHand = (box: Box, carrierId: string) => carrierId === STAFFED && insurerDesk(box).by_hand;
