/*
 * Checks that a retold claim fills the report of its policy, and that forgetting the person
 * empties it.
 */
import { memoriesOfPerson } from '@/core/forgetting';
import { reportOn, tellAgain } from './lossReport';

const story = () => reportOn('policy').answers.description;

test('a story begins again from a claim that says nothing else, and is not the next person’s', () => {
  tellAgain({ id: 'claim', policy_id: 'policy', description: 'Hit from behind.' });
  expect(story()).toBe('Hit from behind.');
  // Importing `lossReport` registered its own clearing function among these.
  for (const forget of memoriesOfPerson()) forget();
  expect(story()).toBeUndefined();
});
