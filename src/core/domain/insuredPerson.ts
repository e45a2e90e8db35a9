import { isValidIsoDate } from './isoDate';
import { recordOf } from './json';
import type { RiskFacts } from './purchaseRecords';

export type InsuredPerson =
  { mode: 'self' } | { mode: 'other'; full_name: string; date_of_birth: string; relationship: string };

/** Whether it is known who is insured. */
export function isInsuredNamed(insured: InsuredPerson): boolean {
  if (insured.mode === 'self') return true;
  const { full_name, relationship, date_of_birth } = insured;
  return full_name.trim() !== '' && relationship !== '' && isValidIsoDate(date_of_birth);
}

/** The name tells nothing here: its spelling may have been put right. */
export function isSamePerson(one: InsuredPerson, other: InsuredPerson): boolean {
  if (one.mode === 'self' || other.mode === 'self') return one.mode === other.mode;
  return one.date_of_birth === other.date_of_birth && one.relationship === other.relationship;
}

/** Who is insured by the answers of a quote. */
export function insuredIn(facts: RiskFacts | null | undefined): InsuredPerson {
  const person = recordOf(facts?.insured_person);
  const text = (key: string) => String(person[key] ?? '');
  const relationship = text('relationship');
  if (!relationship || relationship === 'SELF') return { mode: 'self' };
  return { mode: 'other', relationship, full_name: text('full_name'), date_of_birth: text('date_of_birth') };
}

/** The same person as a quote names them. */
export function insuredFacts(insured: InsuredPerson) {
  if (insured.mode === 'self') return { relationship: 'SELF' };
  const { relationship, full_name, date_of_birth } = insured;
  return { relationship, full_name, date_of_birth };
}
