import { notesById } from './notesById';

const { of, add } = notesById('velmora.taken_quotes');

/** The latest application made of each quote. Taking another offer ends it, also when its payment is on its way. */
export const TakenQuotes = { applicationOf: of, add };
