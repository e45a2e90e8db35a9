import { titleCase } from '@/core/domain/text';
import type { Facts } from './tariff';

/** What is insured, in a few words. */
export function riskLabel(facts: Facts): string {
  const words = (...keys: string[]) =>
    keys
      .map((key) => facts[key])
      .filter(Boolean)
      .map(String);
  const vehicle = words('make', 'model');
  if (vehicle.length > 0) return [vehicle.join(' '), ...words('registration_number')].join(' · ');
  // The app sends its answers in capitals.
  return words('business_name', 'destination_country', 'property_type', 'city').map(titleCase).join(' · ');
}
