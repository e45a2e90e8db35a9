import { router } from 'expo-router';
import { type ClaimRecord, ClaimsApi } from '@/core/api/claims';
import { forgetWithPerson } from '@/core/forgetting';
import { factText } from '@/forms/factValues';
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
  /** What was sent last, and the claim that it became. */
  sent: { told: FormValues; readonly input: object; claim?: BegunClaim } | null;
}

/** By policy, until the claim is sent: its day and its story can't be changed, so another one begins with them. */
const reports = new Map<string, LossReport>();
/** What was sent last becomes this claim, or null when it has failed. */
let begun: Promise<BegunClaim | null> | undefined;
forgetWithPerson(() => reports.clear());

export const claimBegun = () => begun;

/** The steps of a new claim open. A form without a story would name the day on which it was looked at. */
export function openSteps(): void {
  begun = undefined;
  for (const [policyId, { answers }] of reports) if (!answers.description) reports.delete(policyId);
}

export function reportOn(policyId: string): LossReport {
  const report = reports.get(policyId) ?? { answers: {}, place: { current: {} }, sent: null };
  reports.set(policyId, report);
  return report;
}

/** Another claim begins with what this one says, also when it was told before the app was closed. */
export function tellAgain({ id, policy_id, ...claim }: ClaimRecord): void {
  begun = undefined;
  const policyId = policy_id ?? '';
  const report = reportOn(policyId);
  if (report.sent?.claim?.id === id) {
    // This may have been put right in the claim itself.
    const kind = { incident_type: claim.incident_type ?? '' };
    report.answers = { ...report.answers, ...kind };
    report.sent.told = { ...report.sent.told, ...kind };
    return;
  }
  const told = { policy_id: policyId, ...textsOf(claim) };
  report.answers = told;
  report.sent = { told, input: {}, claim: { id, policyId } };
  // Where the phone is now says nothing about the place.
  report.place.current = null;
}

const textsOf = (claim: object): FormValues =>
  Object.fromEntries(
    Object.entries(claim).map(([key, fact]) => [
      key,
      factText({ type: key.endsWith('_minor') ? 'money' : 'text' }, fact),
    ]),
  );

/** The claim was sent: the next loss is another one. */
export function forgetReport(claimId: string): void {
  for (const [policyId, { sent }] of reports) if (sent?.claim?.id === claimId) reports.delete(policyId);
}

const isSame = (one: FormValues, other: FormValues) =>
  Object.keys({ ...one, ...other }).every((key) => (one[key] ?? '') === (other[key] ?? ''));

/**
 * The same answers are one claim, also when the first answer to them was lost: `input` is what was first sent for them.
 * A position that is found later would make them another claim.
 */
export async function sendReport(report: LossReport, told: FormValues, input: object): Promise<BegunClaim> {
  if (!report.sent || !isSame(report.sent.told, told)) report.sent = { told, input };
  const { sent } = report;
  if (sent.claim) return sent.claim;
  const claim = ClaimsApi.create(sent.input).then(({ id }) => ({ id, policyId: told.policy_id ?? '' }));
  begun = claim.catch(() => null);
  sent.claim = await claim;
  return sent.claim;
}

/** Back leads to the choice of the policy, which knows the claim: the form would make a second one. */
export function goOnWith(claim: BegunClaim): void {
  const { id, policyId } = claim;
  begun = Promise.resolve(claim);
  router.dismissTo({ pathname: '/claim/new', params: { policyId } });
  router.push({ pathname: '/claim/[id]/evidence', params: { id, wizard: '1' } });
}
