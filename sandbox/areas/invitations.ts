import { Hono } from 'hono';
import { invitations as seed } from '../accounts.json';
import { slice } from '../box';
import { read, text } from '../check';
import { type Env, found, Refusal } from '../http';

const invitations = slice('invitations', () => structuredClone(seed));

export const invitationsArea = new Hono<Env>().post('/invitations/accept', async (c) => {
  const { token } = await read(c, { token: text });
  const { box, user } = c.var;
  const invitation = found(
    invitations(box).find((each) => each.token === token),
    'Invitation',
  );
  if (invitation.used) throw new Refusal(409, 'INVITATION_USED', 'This invitation has already been used.');
  invitation.used = true;
  user.workspaces.push({ ...invitation.workspace, membership_id: box.id('member') });
  return c.json({ data: { tenant_id: invitation.workspace.tenant_id } });
});
