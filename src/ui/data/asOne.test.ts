/*
 * Checks how `asOne` folds several load states into one: data and error come from records whose
 * `data` is not undefined, so null still counts as known.
 */
import { asOne } from './asOne';

const reload = async () => {};
const shown = { data: ['a file'], loading: false, error: undefined, reload };
const lost = { ...shown, error: new Error('lost') };

test.each([
  ['all are here', [shown, shown], undefined],
  ['one that is shown could not be loaded again', [shown, lost], lost.error],
  ['one was never here, and says so itself', [shown, { ...lost, data: undefined }], undefined],
  ['there was none of one, which may have come since', [shown, { ...lost, data: null }], lost.error],
])('records of one screen: %s', (_, records, error) => {
  expect(asOne(...records)).toMatchObject({ data: shown.data, loading: false, error });
});

test.each([
  ['that of its oldest part', [2, 1, 3], 1],
  ['unknown where that of one part is', [2, undefined], undefined],
])('the time of one screen is %s', (_, times, loadedAt) => {
  // The smallest time wins, so 2, 1 and 3 give 1; a missing one counts as 0, and `|| undefined`
  // turns that minimum into undefined.
  expect(asOne(...times.map((at) => ({ ...shown, loadedAt: at }))).loadedAt).toBe(loadedAt);
});
