import { InvitationApi } from '@/core/api/invitations';
import { forgetWithPerson } from '@/core/forgetting';

/** Accepted, but its workspace has not been loaded yet. */
let accepted: { readonly code: string; readonly tenantId?: string } | null = null;
forgetWithPerson(() => {
  accepted = null;
});

/**
 * Accepts an invitation and loads the workspace that it opens. When only the loading fails, the next try does not
 * accept it again: the server would say that it has been used.
 */
export async function acceptInvitation<Loaded>(
  code: string,
  load: (tenantId?: string) => Promise<Loaded>,
): Promise<Loaded> {
  if (accepted?.code !== code) {
    const answer = await InvitationApi.accept(code);
    accepted = { code, tenantId: answer?.tenant_id ?? undefined };
  }
  const loaded = await load(accepted.tenantId);
  accepted = null;
  return loaded;
}
