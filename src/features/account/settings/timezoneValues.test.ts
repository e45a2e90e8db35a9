/*
 * Checks that the default comes first, followed by the zones under readable names.
 */
import { timezoneValues } from './timezoneValues';

test('zones are named in words, with their countries to find them by', () => {
  // Null countries must give a label without brackets and an empty list of aliases.
  const zones = [
    { timezone: 'America/Porto_Velho', countries: ['Brazil'] },
    { timezone: 'Africa/Douala', countries: null },
  ];
  const [first, ...listed] = timezoneValues(zones, { en: 'Default', fr: 'Par défaut' });
  expect(first).toMatchObject({ code: '__DEFAULT__', label: { fr: 'Par défaut' }, common: true });
  expect(listed).toMatchObject([
    { label: { en: 'America / Porto Velho (Brazil)' }, aliases: ['Brazil'], common: false },
    { label: { en: 'Africa / Douala' }, aliases: [], common: true },
  ]);
});
