/*
 * Checks, case by case, which rows and which error askedAnew passes on when a load is running
 * again, has failed or came back empty.
 */
import { askedAnew } from './askedAnew';

const load = { data: ['a lead'], loading: false, error: undefined, reload: async () => {} };
const error = new Error('lost');

test.each([
  ['rows stay while others are on their way', { loading: true }, ['a lead'], undefined, undefined],
  ['rows stay, and a failure is told above them', { error }, ['a lead'], undefined, error],
  ['none is said once it is known', { data: [] }, [], undefined, undefined],
  [
    'none is not said while others are on their way',
    { data: [], loading: true },
    undefined,
    undefined,
    undefined,
  ],
  ['none is not said of what could not be loaded', { data: [], error }, undefined, error, undefined],
])('%s', (_, change, data, told, failure) => {
  const asked = askedAnew({ ...load, ...change });
  // An expected undefined is compared too, so an empty list that is passed on where nothing is
  // known yet fails here.
  expect(asked.records).toMatchObject({ data, error: told });
  expect(asked.failure).toBe(failure);
});
