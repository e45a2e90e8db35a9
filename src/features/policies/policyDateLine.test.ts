/*
 * Checks the text and the attention flag of policyDateLine for policies in several states, with
 * the translator and formatters taken from a rendered hook.
 */
import { renderHook } from '@testing-library/react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useFormatters } from '@/ui/data/useFormatters';
import { policyDateLine } from './policyDateLine';

const NOW = Date.parse('2026-03-10T09:00:00Z');
const inHours = (hours: number) => new Date(NOW + hours * 3_600_000).toISOString();

// The clock is pinned because the days left are counted from now.
beforeEach(() => jest.useFakeTimers({ now: NOW }));

// Five hours round up to one day. 45 days exceed the limit of 30, while a cover 30 hours past its
// end still asks for attention. An unreadable date gives no day count, so there is neither a
// number nor the flag.
test.each([
  ['active', inHours(5), 'Renews in 1 day', true],
  ['active', inHours(45 * 24), 'Renews in 45 days', false],
  ['active', inHours(-30), /^Renews on .*2026/, true],
  ['active', 'soon', 'Renews on —', false],
  ['pending', inHours(5), /^Starts .*2025/, false],
  ['expired', inHours(-30), /^Expired on .*2026/, false],
  ['cancelled', inHours(5), /2025 — .*2026/, false],
] as const)('%s, ending %s: %s', (bucket, coverage_ends_at, text, soon) => {
  const { result } = renderHook(() => [useTranslation(), useFormatters()] as const);
  const line = policyDateLine(
    { coverage_starts_at: '2025-06-01T00:00:00Z', coverage_ends_at },
    bucket,
    ...result.current,
  );
  expect(line.text).toEqual(typeof text === 'string' ? text : expect.stringMatching(text));
  expect(line.soon).toBe(soon);
});
