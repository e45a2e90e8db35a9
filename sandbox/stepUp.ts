/*
 * Guards sensitive actions with short-lived grants kept in the box. `grantStepUp` stores a grant
 * and hands out its token, which the caller sends back in a header for `requireStepUp` to look up.
 * Whether a purpose exists is judged separately, by `checkPurpose`.
 */
import { slice } from './box';
import { type Call, Refusal } from './http';

/**
 * Five minutes.
 */
const GRANT_MS = 300_000;

const PURPOSES = [
  'SIGN_OUT_EVERYWHERE',
  'PROFILE_SECURITY_CHANGE',
  'PAYOUT_DESTINATION_CHANGE',
  'PAYMENT_REFUND_REQUEST',
  'COMMISSION_WITHDRAWAL',
  'CLAIM_SETTLEMENT_DECISION',
  'carrier_issuance',
  'SENSITIVE_ACTION',
];

interface Grant {
  readonly token: string;
  readonly userId: string;
  readonly purpose: string;
  readonly until: number;
}

const grants = slice<Grant[]>('grants', () => []);

export function checkPurpose(purpose: string): void {
  if (PURPOSES.includes(purpose)) return;
  throw new Refusal(422, 'UNKNOWN_PURPOSE', 'Nothing has to be verified for this.');
}

export function grantStepUp({ var: { box, user } }: Call, purpose: string) {
  const grant = { token: crypto.randomUUID(), userId: user.id, purpose, until: box.now() + GRANT_MS };
  grants(box).push(grant);
  return { purpose, grant_token: grant.token, expires_at: box.time(GRANT_MS) };
}

/** Refuses a sensitive call without a grant for its purpose. */
export function requireStepUp({ req, var: { box, user } }: Call, purpose: string): void {
  const token = req.header('X-Step-Up-Grant');
  // One grant must meet all four conditions: a token issued for one purpose or person does not
  // serve another. The check does not use the grant up.
  const held = grants(box).some(
    (grant) =>
      grant.token === token &&
      grant.userId === user.id &&
      grant.purpose === purpose &&
      grant.until > box.now(),
  );
  if (!held) throw new Refusal(401, 'STEP_UP_REQUIRED', 'Verify this sensitive action first.');
}
