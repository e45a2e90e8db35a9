/*
 * Checks how a raw coverage snapshot becomes the summary for display, from no snapshot at all to
 * one with gaps in its entries. The cases cover the fallbacks for codes and names, the total and
 * the excess, and which document links survive.
 */
import { normalizeCoverage } from './coverage';

test('an absent snapshot covers nothing', () => {
  const nothing = { coverages: [], exclusions: [], documents: [], excessMinor: null, coverTotalMinor: 0 };
  expect(normalizeCoverage(null)).toEqual(nothing);
  expect(normalizeCoverage('none' as never)).toEqual(nothing);
});

test('reads covers, and adds up the limits of all that are not optional', () => {
  // FIRE is both mandatory and optional, and mandatory wins, so its limit counts. GLASS_BREAKAGE
  // is optional and its 900 is left out, and a null limit adds nothing: the total is 500. With no
  // excess on the snapshot itself, the larger of 40 and 70 is used.
  const coverage = normalizeCoverage(
    {
      coverages: [
        {
          code: 'FIRE',
          name: { en: 'Fire', fr: 'Incendie' },
          mandatory: 1,
          optional: true,
          limit_minor: '500',
        },
        { code: 'GLASS_BREAKAGE', is_optional: true, limit_minor: 900, deductible_minor: 40 },
        { limit_minor: null, excess_minor: 70 },
        null,
      ],
      exclusions: [{ code: 'WAR' }, {}],
    },
    'fr',
  );
  // The null entry still takes a place, which is why the generated codes run on to COVER_3.
  expect(coverage.coverages).toMatchObject([
    { code: 'FIRE', name: 'Incendie', mandatory: true, optional: false, limitMinor: 500 },
    { code: 'GLASS_BREAKAGE', name: 'Glass breakage', mandatory: false, optional: true },
    { code: 'COVER_2', name: 'Garantie', optional: false, limitMinor: null, deductibleMinor: 70 },
    { code: 'COVER_3', name: 'Garantie' },
  ]);
  expect(coverage.exclusions).toEqual([
    { code: 'WAR', name: 'War' },
    { code: 'EXCL_1', name: '' },
  ]);
  expect(coverage.coverTotalMinor).toBe(500);
  expect(coverage.excessMinor).toBe(70);
});

test('keeps web links only, the wording first', () => {
  const { documents } = normalizeCoverage({
    documents: [
      { label: 'Terms', url: 'https://a.test/terms' },
      { label: 'Script', url: 'javascript:alert(1)' },
      {},
    ],
    wording_documents: [{ title: 'Wording', href: 'http://a.test/wording' }],
    wording_url: 'https://a.test/terms',
  });
  // Links are not deduplicated: the terms address appears twice, under each of its labels.
  expect(documents).toEqual([
    { label: 'Policy wording', url: 'https://a.test/terms' },
    { label: 'Terms', url: 'https://a.test/terms' },
    { label: 'Wording', url: 'http://a.test/wording' },
  ]);
});
