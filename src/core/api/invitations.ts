import { post } from './calls';

/** Invitations to work in somebody's workspace. */
export const InvitationApi = {
  /** Answers with the workspace that the invitation opened. */
  accept: (token: string) => post<{ tenant_id?: string | null } | null>('/invitations/accept', { token }),
};
