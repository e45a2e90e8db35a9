/*
 * Checks which tiles a claim offers when its status and the server's list of actions agree, differ
 * or say nothing.
 */
import { claimTiles } from './claimTiles';

test.each([
  [
    'everything that its status allows',
    'MORE_INFORMATION',
    undefined,
    'evidence incident checklist inspection',
  ],
  ['less where the server lists less', 'EVIDENCE_PENDING', ['appeal'], 'incident checklist inspection'],
  ['never more than its status allows', 'DECLINED', ['add_evidence', 'appeal'], 'appeal'],
  ['nothing on a status that nobody knows', 'LOST', undefined, ''],
])('a claim offers %s', (_, status, allowed_actions, tiles) => {
  const offered = claimTiles({ id: 'c1', status, allowed_actions }).map(({ action }) => action);
  // Comparing the joined actions checks their order along with the choice.
  expect(offered.join(' ')).toBe(tiles);
});
