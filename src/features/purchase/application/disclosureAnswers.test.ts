/*
 * Follows a set of questions all the way: to form fields, to starting values, through validation
 * and back to the facts that are sent. The same fields and answers are used throughout, with small
 * changes to show what each one causes.
 */
import { validateStep } from '@/forms/validateStep';
import { answersToSend, initialAnswers, questionFields } from './disclosureAnswers';

test('sends back what the insurer asked, each in its own form', () => {
  // The first question has no type and so becomes a required yes or no. The last has an empty id
  // and appears in none of the results.
  const questions = [
    { id: 'accident' },
    { id: 'smoker', type: 'boolean', answer: true },
    { id: 'cigarettes', type: 'integer', answer: 12, visible_when: { smoker: ['true'] } },
    { id: 'fine', type: 'money', answer: 2_500_000 },
    { id: 'job', type: 'text', answer: ' Nurse at Laquintinie ' },
    { id: 'licence', type: 'text', answer: 'ce 12', free_text: { reason: 'IDENTIFIER' } },
    { id: 'note', type: 'text' },
    { id: '', type: 'text', answer: 'nobody asked' },
  ];
  const fields = questionFields(questions);
  const answers = initialAnswers(questions);
  // Starting values are text: the fine of 2,500,000 minor units is shown as 25000, a hundredth of
  // it.
  expect(answers).toMatchObject({ accident: '', cigarettes: '12', fine: '25000' });
  // The note is open as well, but only the unanswered yes or no is an error.
  expect(Object.keys(validateStep({ fields }, answers))).toEqual(['accident']);

  // Values return to their own types: the fine is in minor units again, the job has lost its outer
  // spaces and the licence is in capitals. The open note is absent.
  const sent = {
    accident: false,
    smoker: true,
    fine: 2_500_000,
    job: 'Nurse at Laquintinie',
    licence: 'CE 12',
  };
  const complete = { ...answers, accident: 'false' };
  expect(answersToSend(fields, complete)).toEqual({ ...sent, cigarettes: 12 });
  // With smoker at false the question about cigarettes is hidden, so its 12 stays behind although
  // the values still hold it.
  expect(answersToSend(fields, { ...complete, smoker: 'false' })).toEqual({ ...sent, smoker: false });
});
