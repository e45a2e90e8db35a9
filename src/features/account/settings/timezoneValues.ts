/*
 * Turns the zones from the settings API into values for a list field, with the default ahead of
 * them.
 */
import type { Timezone } from '@/core/api/settings';
import { listOf } from '@/core/domain/json';
import type { MasterValue } from '@/forms/masterValues';

/** The choice of the organisation's zone. */
export const DEFAULT_ZONE = '__DEFAULT__';

/** "America/New_York" reads "America / New York". */
export const zoneName = (zone: string) => zone.replaceAll('_', ' ').replaceAll('/', ' / ');

export function timezoneValues(
  timezones: readonly Timezone[],
  defaultLabel: MasterValue['label'],
): MasterValue[] {
  const zones = timezones.map(({ timezone, countries }): MasterValue => {
    const name = zoneName(timezone);
    const places = listOf(countries);
    const label = places.length > 0 ? `${name} (${places.join(', ')})` : name;
    // The code stays the zone's exact name, because that is what gets saved; only the label is
    // made readable. The countries go in as aliases too, and zones under "Africa/" are marked as
    // common.
    return {
      code: timezone,
      label: { en: label, fr: label },
      aliases: places,
      common: timezone.startsWith('Africa/'),
    };
  });
  return [{ code: DEFAULT_ZONE, label: defaultLabel, common: true }, ...zones];
}
