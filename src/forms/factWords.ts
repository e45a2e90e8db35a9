/*
 * Puts a stored fact into a label and a value for reading. The label comes from the first local
 * question with that name, or else from the name itself. The value is tried as an amount, a yes or
 * no, a listed option and a place, in that order, before it is shown as it stands.
 */
import { num } from '@/core/domain/num';
import { humanize, placeName } from '@/core/domain/text';
import type { Language } from '@/i18n/copyText';
import { fcfa } from '@/i18n/format';
import { translate } from '@/i18n/translate';
import { type ContractFieldSpec, fieldLabel } from './contractField';
import { LOCAL_SCHEMAS } from './localRiskSchema';

/**
 * Looks at the last word of a name: birth_city fits, city_code does not.
 */
const PLACE = /(?:^|_)(?:city|town|region|department)$/;

const questions = Object.values(LOCAL_SCHEMAS).flatMap((steps) => steps.flatMap(({ fields }) => fields));

const questionOf = (name: string): ContractFieldSpec | undefined =>
  questions.find(({ key }) => key === name) ?? questions.find(({ textKey }) => textKey === name);

/** What is known of a risk, as whoever reads it later understands it: in the words of the question it answers. */
export function factWords(
  name: string,
  fact: string | number | boolean,
  language: Language,
): readonly [label: string, value: string] {
  const question = questionOf(name);
  const label = question ? fieldLabel(question, language) : humanize(name);
  // The ending decides, not the question, so an amount that no local question asks for is still
  // written as money.
  const amount = name.endsWith('_minor') ? num(fact) : null;
  if (amount !== null) return [label, fcfa(amount)];
  if (typeof fact === 'boolean') return [label, translate(language, fact ? 'yes' : 'no')];
  const choice = question?.options?.find(({ value }) => value === fact);
  if (choice) return [label, fieldLabel(choice, language)];
  return [label, PLACE.test(name) ? placeName(String(fact)) : String(fact)];
}
