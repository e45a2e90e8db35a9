import { type ClaimRecord, ClaimsApi } from '@/core/api/claims';
import { forgetWithPerson } from '@/core/forgetting';
import type { FormValues } from '@/forms/formValues';

/** What somebody is telling of a loss. */
export interface LossReport {
  answers: FormValues;
  /** What was sent last, and the claim that it becomes. */
  sent: { readonly told: string; readonly input: object; claim?: Promise<ClaimRecord> } | null;
}

const blank = (): LossReport => ({ answers: {}, sent: null });
let begun = blank();

/** It lasts while the first step of a new claim is open: people go back there to look, and on again. */
export const reportBegun = (): LossReport => begun;
export const forgetReport = (): void => {
  begun = blank();
};
forgetWithPerson(forgetReport);

/**
 * The same answers are one claim, also for whoever went back while it was being created. `position` is where the phone
 * was when they were first sent: one that is found later would make them another claim.
 */
export function sendReport(report: LossReport, answers: object, position: object): Promise<ClaimRecord> {
  const told = JSON.stringify(answers);
  if (report.sent?.told !== told) report.sent = { told, input: { ...answers, ...position } };
  const { sent } = report;
  sent.claim ??= ClaimsApi.create(sent.input).catch((error) => {
    sent.claim = undefined;
    throw error;
  });
  return sent.claim;
}
