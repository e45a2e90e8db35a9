/*
 * Checks which typed decisions become something to send and which give null. Each row is laid over
 * one base form, so it names only what it changes.
 */
import { claimDecision, type DecisionForm } from './claimDecision';

/**
 * As it stands this form gives null: 'Vu.' has three characters and five are needed, so the
 * approval rows bring a longer rationale.
 */
const form: DecisionForm = {
  decision: 'APPROVE',
  amount: '150 000 F',
  reasonCode: 'ok',
  rationale: 'Vu.',
};

test.each<[string, Partial<DecisionForm>, object | null]>([
  [
    'a refusal pays nothing, whatever was typed before',
    { decision: 'DECLINE', reasonCode: ' no  cover ', rationale: ' Exclu ' },
    { decision: 'DECLINE', approved_amount_minor: 0, reason_code: 'NO_COVER', rationale: 'Exclu' },
  ],
  ['an approval sends hundredths', { rationale: 'Constat' }, { approved_amount_minor: 15_000_000 }],
  ['nothing without an amount to pay', { rationale: 'Constat', amount: '0' }, null],
  ['nothing with an amount that does not read', { rationale: 'Constat', amount: 'beaucoup' }, null],
  ['nothing with a rationale of four letters and blanks', { rationale: ' Vu. ' }, null],
  ['nothing before a decision is chosen', { decision: null, rationale: 'Constat' }, null],
])('%s', (_, typed, sent) => {
  const decision = claimDecision({ ...form, ...typed });
  // Compares just the members that the row names.
  if (sent) expect(decision).toMatchObject(sent);
  else expect(decision).toBeNull();
});
