import { api } from '../request';
import { path, post, trimmed } from './calls';

export interface StaffSecurityState {
  security_state?: string | null;
  status?: string | null;
  last_sign_in_at?: string | null;
  active_sessions?: number | null;
  /** Over the last 24 hours. */
  recent_failed_sign_ins?: number | null;
}

/** How a partner's firm looks after the access of one of its people. */
export const StaffSecurityApi = {
  show: (userId: string) => api<StaffSecurityState>(path`/partner/staff/${userId}/security`),
  suspendAccess: (userId: string, reason: string) =>
    post<unknown>(path`/partner/staff/${userId}/suspend-access`, { reason }, { changes: 'staff' }),
  forceReauth: (userId: string, reason?: string) =>
    post<unknown>(
      path`/partner/staff/${userId}/force-reauth`,
      { reason: trimmed(reason) },
      { changes: 'staff' },
    ),
};
