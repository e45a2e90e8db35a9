/*
 * Tells whether the insured is known: another person needs a name beyond spaces, a relationship
 * and a valid birth date.
 */
import type { InsuredPerson } from '@/core/purchase';
import { isValidIsoDate } from '@/forms/isoDate';

/** Whether it is known who is insured. */
export function isInsuredNamed(insured: InsuredPerson): boolean {
  if (insured.mode === 'self') return true;
  const { full_name, relationship, date_of_birth } = insured;
  return full_name.trim() !== '' && relationship !== '' && isValidIsoDate(date_of_birth);
}
