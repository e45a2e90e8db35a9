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
