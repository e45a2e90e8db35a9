import type { DisclosureQuestion } from '@/core/api/proposals';
import { type ContractFieldSpec, parseFields } from '@/forms/contractField';
import { factText } from '@/forms/factValues';
import { fieldFacts } from '@/forms/fieldFacts';
import { isFieldVisible } from '@/forms/fieldVisibility';
import { asTyped } from '@/forms/formPayload';
import type { FormValues } from '@/forms/formValues';

/** The insurer's questions as fields of a form: yes or no unless one says otherwise, and then never left open. */
export function questionFields(questions: readonly DisclosureQuestion[]): ContractFieldSpec[] {
  return parseFields(
    questions.map((question) => {
      const type = question.type ?? 'boolean';
      return { ...question, key: question.id, type, required: type === 'boolean' || question.required };
    }),
  );
}

/** Only what was answered before: what nobody has said is no declaration. */
export function initialAnswers(questions: readonly DisclosureQuestion[]): FormValues {
  return Object.fromEntries(
    questions.flatMap((question) =>
      questionFields([question]).map((field) => [field.key, factText(field, question.answer)]),
    ),
  );
}

/** The answers to all questions that are asked under these very answers. */
export function answersToSend(fields: readonly ContractFieldSpec[], values: FormValues) {
  const asked = fields.filter((field) => isFieldVisible(field, values));
  return Object.assign({}, ...asked.map((field) => fieldFacts(asTyped(field), values)));
}
