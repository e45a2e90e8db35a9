import { type Call, Refusal } from './http';
import { STAFFED } from './market/byHand';
import { mayDo } from './permissions';

export const isStaff = ({ var: { workspace } }: Call) => workspace.role_code.startsWith('CARRIER');

export const isInsurerAdmin = ({ var: { workspace } }: Call) => workspace.role_code === 'CARRIER_ADMIN';

/** Tells an insurer's people which records are their insurer's; the back office sees those of all insurers. */
export function insurerScope(call: Call, permission: string): (carrierId: string) => boolean {
  if (/CUSTOMER|AGENT|BROKER/.test(call.var.workspace.role_code) || !mayDo(call.var.workspace, permission)) {
    throw new Refusal(403, 'FORBIDDEN', 'Your role does not open this.');
  }
  return isStaff(call) ? (carrierId) => carrierId === STAFFED : () => true;
}

/** Only an insurer's own people decide for it. */
export function requireStaff(call: Call): void {
  if (!isStaff(call)) throw new Refusal(403, 'FORBIDDEN', 'Only the insurer decides this.');
}
