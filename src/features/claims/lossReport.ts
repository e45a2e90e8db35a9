import { router } from 'expo-router';
import { ClaimsApi } from '@/core/api/claims';
import { forgetWithPerson } from '@/core/forgetting';
import type { FormValues } from '@/forms/formValues';
import type { PlaceFilled } from '@/forms/location/FormLocationAutofill';

interface BegunClaim {
  readonly id: string;
  readonly policyId: string;
}

/** What somebody is telling of a loss. */
export interface LossReport {
  answers: FormValues;
  readonly place: PlaceFilled;
  /** What was sent last. */
  sent: { readonly told: string; readonly input: object } | null;
  /** What that becomes, or null when it has failed. */
  claim?: Promise<BegunClaim | null>;
}

const blank = (): LossReport => ({ answers: {}, place: { current: {} }, sent: null });
let begun = blank();

/** It lasts while the first step of a new claim is open: people go back there to look, and on again. */
export const reportBegun = (): LossReport => begun;
export const forgetReport = (): void => {
  begun = blank();
};
forgetWithPerson(forgetReport);

/**
 * The same answers are one claim, also when the first answer to them was lost. `position` is where the phone was when
 * they were first sent: one that is found later would make them another claim.
 */
export function sendReport(
  report: LossReport,
  policyId: string,
  answers: object,
  position: object,
): Promise<BegunClaim> {
  const told = JSON.stringify(answers);
  if (report.sent?.told !== told) report.sent = { told, input: { ...answers, ...position } };
  const claim = ClaimsApi.create(report.sent.input).then(({ id }) => ({ id, policyId }));
  report.claim = claim.catch(() => null);
  return claim;
}

/** Back leads to the choice of the policy, which knows the claim: the form would make a second one. */
export function goOnWith({ id, policyId }: BegunClaim): void {
  forgetReport();
  router.dismissTo({ pathname: '/claim/new', params: { policyId, begun: id } });
  router.push({ pathname: '/claim/[id]/evidence', params: { id, wizard: '1' } });
}
