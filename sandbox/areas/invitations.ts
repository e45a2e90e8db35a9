/*
 * Turns an invitation token into a membership of the signed-in user. The checks run from used to
 * expired to wrong recipient, and nothing is changed until all have passed.
 */
import { Hono } from 'hono';
import { read, text } from '../check';
import { type Env, found, Refusal } from '../http';
import { invitations } from '../market/staff';
import { REFUSALS } from '../refusals';

export const invitationsArea = new Hono<Env>().post('/invitations/accept', async (c) => {
  const { token } = await read(c, { token: text });
  const { box, user } = c.var;
  const invitation = found(
    invitations(box).find((each) => each.token === token),
    'Invitation',
  );
  const { used, expires_at, recipient, workspace } = invitation;
  if (used) throw new Refusal(409, 'INVITATION_USED', REFUSALS.invitationUsed);
  // Without expires_at an invitation does not lapse; with one, it is refused from that very
  // millisecond on.
  if (expires_at && Date.parse(expires_at) <= box.now()) {
    throw new Refusal(410, 'INVITATION_EXPIRED', REFUSALS.invitationExpired);
  }
  if (recipient && recipient !== user.phone_e164) {
    throw new Refusal(403, 'FORBIDDEN', REFUSALS.invitedAnother);
  }
  // Marked on the record itself, which is what makes a second try with the same token end in the
  // 409 above.
  invitation.used = true;
  user.workspaces.push({ ...workspace, membership_id: box.id('member') });
  return c.json({ data: { tenant_id: workspace.tenant_id } });
});
