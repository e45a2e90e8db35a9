import { titleCase } from '@/core/domain/text';
import type { Call } from '../http';
import { spoken, type Text, text } from '../text';
import type { Facts } from './tariff';

const HOMES: Readonly<Record<string, Text>> = {
  HOUSE: text('House', 'Maison'),
  APARTMENT: text('Apartment', 'Appartement'),
};

/** What is insured, in a few words; for whoever asks, in theirs. */
export function riskLabel(facts: Facts, c?: Call): string {
  const words = (...keys: string[]) =>
    keys
      .map((key) => facts[key])
      .filter(Boolean)
      .map(String);
  const vehicle = words('make', 'model');
  if (vehicle.length > 0) return [vehicle.join(' '), ...words('registration_number')].join(' · ');
  // The app sends its answers in capitals.
  return words('business_name', 'destination_country', 'property_type', 'city')
    .map((word) => (c && HOMES[word] ? spoken(c, HOMES[word]) : titleCase(word)))
    .join(' · ');
}
