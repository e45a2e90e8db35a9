import { insuredLabel, type PolicyFacts } from '@/core/domain/policyDisplay';
import type { RiskFacts } from '@/core/domain/purchaseRecords';
import { titleCase } from '@/core/domain/text';
import { useLanguage } from '@/i18n/language';
import { translateDynamic } from '@/i18n/translate';

type Facts = RiskFacts | null | undefined;

/** The first of these answers that holds words. */
function answer(facts: Facts, ...keys: string[]): string | null {
  for (const key of keys) {
    const value = facts?.[key];
    if (typeof value === 'string' && value.trim()) return value.trim();
  }
  return null;
}

const joined = (parts: readonly (string | null)[], separator: string) =>
  parts.filter((part) => part !== null).join(separator) || null;

/** Places are kept in capitals. */
function titled(facts: Facts, ...keys: string[]): string | null {
  const place = answer(facts, ...keys);
  return place && titleCase(place);
}

/** The answer to a question that has choices, in the person's language. */
function choiceWords(question: string, facts: Facts): string | null {
  const code = answer(facts, question);
  return code && translateDynamic(useLanguage.getState().language, `risk_${question}_${code}`, code);
}

export const plateIn = (facts: Facts) => answer(facts, 'registration_number', 'plate_number');

/** "Toyota Corolla · LT 123 AB" */
export function riskVehicleLabel(facts: Facts): string | null {
  const name = joined([answer(facts, 'vehicle_make', 'make'), answer(facts, 'vehicle_model', 'model')], ' ');
  return joined([name, plateIn(facts)], ' · ');
}

/** What the answers of a quote say is to be insured, in one line: "Apartment · Yaoundé". */
export function riskFactsLabel(facts: Facts): string | null {
  return (
    riskVehicleLabel(facts) ??
    joined(
      [
        choiceWords('property_type', facts) ?? choiceWords('occupancy', facts),
        titled(facts, 'city', 'address_line', 'location'),
        titled(facts, 'destination_country', 'destination'),
        answer(facts, 'insured_name', 'business_name', 'company_name'),
      ],
      ' · ',
    )
  );
}

interface InsuringRecord extends PolicyFacts {
  terms_snapshot?: { risk_facts?: Facts } | null;
}

/** What a policy insures, in one line. */
export function insuredObjectLabel(record: InsuringRecord | null | undefined, facts?: Facts): string | null {
  const named = record?.insured_object;
  const isBlank = typeof named === 'string' && !named.trim();
  return (
    insuredLabel(isBlank ? { ...record, insured_object: null } : record) ??
    riskFactsLabel(facts ?? record?.terms_snapshot?.risk_facts)
  );
}
