import type { Facts } from './tariff';

/** The app sends its answers in capitals. */
const titled = (text: string) =>
  text.toLowerCase().replace(/(^|[\s-])\p{L}/gu, (start) => start.toUpperCase());

/** What is insured, in a few words. */
export function riskLabel(facts: Facts): string {
  const words = (...keys: string[]) =>
    keys
      .map((key) => facts[key])
      .filter(Boolean)
      .map(String);
  const vehicle = words('make', 'model');
  if (vehicle.length > 0) return [vehicle.join(' '), ...words('registration_number')].join(' · ');
  return words('business_name', 'destination_country', 'property_type', 'city').map(titled).join(' · ');
}
