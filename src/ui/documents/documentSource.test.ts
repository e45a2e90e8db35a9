/*
 * Checks that a source can be written into the viewer's parameter and read back, which addresses
 * are turned down, and what the name of an offline copy depends on.
 */
import { cacheKey, parseViewerSource, type ViewerSource, viewerParams } from './documentSource';

const url = (address: string): ViewerSource => ({ kind: 'url', url: address });

// The scheme may be in capitals, but a bare address without the "url:" prefix is no source.
test.each([
  ['url:HTTPS://files.velmora.test/a.pdf?sig=1', url('HTTPS://files.velmora.test/a.pdf?sig=1')],
  ['quote:Q1', { kind: 'quote', quoteId: 'Q1' }],
  ['quote:', null],
  ['url:file:///data/keys', null],
  ['url:data:text/html,x', null],
  ['https://files.velmora.test', null],
  [undefined, null],
])('the parameter %s', (raw, source) => {
  expect(parseViewerSource(raw)).toEqual(source);
});

test('a source survives the way through the address', () => {
  const source = url('https://files.velmora.test/a.pdf?sig=%2B');
  // The empty file name is left out of the parameters altogether.
  expect(viewerParams(source, 'Receipt', '')).toEqual({
    source: 'url:https://files.velmora.test/a.pdf?sig=%2B',
    title: 'Receipt',
  });
  expect(parseViewerSource(viewerParams(source, 'Receipt').source)).toEqual(source);
});

test('the offline copy of a signed link outlives its signature', () => {
  // A fixed value, because another hash would no longer find the copies already kept under the old
  // names.
  expect(cacheKey({ kind: 'quote', quoteId: 'Q1' })).toBe('doc-1yltlyn');
  expect(cacheKey(url('https://a.test/x?sig=1'))).toBe(cacheKey(url('https://a.test/x?sig=2')));
  expect(cacheKey(url('https://a.test/x'))).not.toBe(cacheKey(url('https://a.test/y')));
});
