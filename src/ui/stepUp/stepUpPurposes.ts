/*
 * Decides which verification a profile change needs, comparing old and new values with spacing and
 * case set aside.
 */
import type { AgentProfile } from '@/core/api/agent';

export const STEP_UP_PURPOSES = {
  signOutEverywhere: 'SIGN_OUT_EVERYWHERE',
  payoutDestination: 'PAYOUT_DESTINATION_CHANGE',
  profileSecurity: 'PROFILE_SECURITY_CHANGE',
} as const;

type Text = string | null | undefined;
type Payout = Pick<AgentProfile, 'momo_phone_e164'>;

const plain = (text: Text) => (text ?? '').replace(/\s/g, '').toLowerCase();
const differ = (before: Text, after: Text) => plain(before) !== plain(after);

/** Null: the change needs no verification. */
export const accountProfileStepUpPurpose = (email: Text, newEmail: Text) =>
  differ(email, newEmail) ? STEP_UP_PURPOSES.profileSecurity : null;

export const agentProfileStepUpPurpose = (before: Payout | null | undefined, after: Payout) =>
  differ(before?.momo_phone_e164, after.momo_phone_e164) ? STEP_UP_PURPOSES.payoutDestination : null;
