/*
 * Checks the decisions a saved quote's page rests on, by feeding plain records to savedQuoteView
 * and paths to resumedPath. Each view case names only the fields it is about, as toMatchObject
 * ignores the rest. Expiry times are taken relative to the moment the file loads, so the cases
 * hold on whatever day they run.
 */
import { resumedPath, savedQuoteView } from './savedQuote';

const hour = 3_600_000;
const at = (ms: number) => new Date(Date.now() + ms).toISOString();
const summary = { id: 'q' };
/**
 * One total is a number, one a string and one missing: the lowest must come out as the number 700,
 * with the third offer left out.
 */
const offers = [{ id: 'a', total_minor: 900 }, { id: 'b', total_minor: '700' }, { id: 'c' }];
const open = { id: 'q', status: 'OFFERED', expires_at: at(hour) };

test.each([
  ['resumed', { quote: open, offers, summary }, { next: 'resume', standing: 'OFFERED', lowest: 700 }],
  ['priced again', { quote: { ...open, expires_at: at(-hour) }, offers }, { next: 'rerate', tone: 'danger' }],
  ['waited for', { quote: { ...open, status: 'REFERRED' }, offers: [] }, { next: null, isReferred: true }],
  ['replaced', { quote: { ...open, status: 'CANCELLED' }, offers }, { next: 'new', standing: 'CANCELLED' }],
  [
    'found again as an application',
    { quote: { ...open, status: 'ACCEPTED' }, offers },
    { next: 'applications' },
  ],
  ['left alone as a draft', { quote: { id: 'q', status: 'DRAFT' }, offers: [] }, { next: null }],
  [
    'resumed as a draft where the server says so',
    { quote: { id: 'q', status: 'DRAFT' }, offers: [], summary: { ...summary, can_resume: true } },
    { next: 'resume' },
  ],
  [
    'only looked at when nothing is allowed',
    { quote: open, offers, summary: { ...summary, can_resume: true }, allowed_actions: [] },
    { next: null, mayRemove: false },
  ],
])('a saved quote can be %s', (_, saved, view) => {
  expect(savedQuoteView(saved, false, 'en')).toMatchObject(view);
});

// The loaded record still says REFERRED here, so the flag alone has to close the quote and take
// away its referred notice.
test('one that was just declined offers a new quote, whatever was loaded before', () => {
  const referred = { quote: { ...open, status: 'REFERRED' }, offers: [] };
  expect(savedQuoteView(referred, true, 'en')).toMatchObject({ next: 'new', isReferred: false });
});

test.each([
  ['/proposals/7?from=quote', true],
  ['/checkout', true],
  ['/quotes/7', false],
  ['/policies', false],
  ['/quote/../agent', false],
  ['https://elsewhere.test/quote', false],
  [undefined, false],
])('a resumed quote goes on at %s: %p', (path, isFollowed) => {
  // A path that is followed comes back unchanged, query included; everything else becomes null.
  expect(resumedPath(path)).toBe(isFollowed ? path : null);
});
