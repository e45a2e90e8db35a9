import { router } from 'expo-router';
import { type ClaimIncident, type ClaimRecord, ClaimsApi } from '@/core/api/claims';
import { instantOf } from '@/core/domain/isoDate';
import { num } from '@/core/domain/num';
import { forgetWithPerson } from '@/core/forgetting';
import { toCameroonIso } from '@/forms/cameroonTime';
import type { FormValues } from '@/forms/formValues';
import type { PlaceFilled } from '@/forms/location/FormLocationAutofill';

interface BegunClaim {
  readonly id: string;
  readonly policyId: string;
}

interface Sent {
  told: string;
  readonly input: object;
}

/** What somebody is telling of a loss. */
export interface LossReport {
  answers: FormValues;
  /** They have written something, not only looked and chosen. */
  isWritten: boolean;
  readonly place: PlaceFilled;
  /** What was sent last. */
  sent: Sent | null;
  /** The latest claim that it became, and from what. */
  claim?: BegunClaim & { readonly from: Sent };
}

/** By policy, until the claim is sent: its day and its story can't be changed, so another one begins with them. */
const reports = new Map<string, LossReport>();
/** What the latest report becomes, or null when it has failed; until somebody goes on with it. */
let underWay: Promise<BegunClaim | null> | undefined;
forgetWithPerson(() => reports.clear());

export function reportOn(policyId: string): LossReport {
  const report = reports.get(policyId) ?? {
    answers: {},
    isWritten: false,
    place: { current: {} },
    sent: null,
  };
  reports.set(policyId, report);
  return report;
}

export const claimUnderWay = () => underWay;

/** The steps of a new claim are opened. A form that was only looked at would name the day of that look. */
export function openSteps(): void {
  underWay = undefined;
  for (const [policyId, { isWritten }] of reports) if (!isWritten) reports.delete(policyId);
}

const reportOf = (claimId: string) => [...reports.values()].find(({ claim }) => claim?.id === claimId);

/** The claim was sent: the next loss is another one. */
export function forgetReport(claimId: string): void {
  const policyId = reportOf(claimId)?.claim?.policyId;
  if (policyId !== undefined) reports.delete(policyId);
}

/** The claim was put right, and is still the one that was told. */
export function correctReport(claimId: string, { incident_type }: ClaimIncident): void {
  const report = reportOf(claimId);
  if (!report?.claim || !incident_type) return;
  const { from } = report.claim;
  report.answers = { ...report.answers, incident_type };
  from.told = JSON.stringify({ ...JSON.parse(from.told), incident_type });
}

/** Another claim begins with what this one says, also when it was told before the app was closed. */
export function tellAgain(claim: ClaimRecord): void {
  underWay = undefined;
  const { id, policy_id, incident_at, incident_type, incident_location, description } = claim;
  if (!policy_id || reportOf(id)) return;
  const at = instantOf(incident_at ?? '');
  const francs = (num(claim.estimated_loss_minor) ?? 0) / 100;
  const answers = {
    incident_at: Number.isNaN(at) ? '' : toCameroonIso(at),
    incident_type: incident_type ?? '',
    incident_location: incident_location ?? '',
    description: description ?? '',
    estimated_loss_minor: francs ? String(francs) : '',
  };
  // Where the phone is now says nothing about the place.
  reports.set(policy_id, { answers, isWritten: true, place: { current: null }, sent: null });
}

/**
 * The same answers are one claim, also when the first answer to them was lost. `position` is where the phone was when
 * they were first sent: one that is found later would make them another claim.
 */
export async function sendReport(
  report: LossReport,
  policyId: string,
  answers: object,
  position: object,
): Promise<BegunClaim> {
  const told = JSON.stringify(answers);
  if (report.sent?.told !== told) report.sent = { told, input: { ...answers, ...position } };
  const from = report.sent;
  if (report.claim?.from === from) return report.claim;
  const claim = ClaimsApi.create(from.input).then(({ id }) => ({ id, policyId, from }));
  underWay = claim.catch(() => null);
  report.claim = await claim;
  return report.claim;
}

/** Back leads to the choice of the policy, which knows the claim: the form would make a second one. */
export function goOnWith({ id, policyId }: BegunClaim): void {
  underWay = undefined;
  router.dismissTo({ pathname: '/claim/new', params: { policyId, begun: id } });
  router.push({ pathname: '/claim/[id]/evidence', params: { id, wizard: '1' } });
}
