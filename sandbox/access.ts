/*
 * Lets anonymous paths through at once; for the rest it finds the signed-in user and the workspace
 * that the X-Tenant-Id header names, and puts both into the context for the handlers behind it.
 */
import type { MiddlewareHandler } from 'hono';
import { type Env, Refusal } from './http';
import { isSuspended } from './market/staff';
import { sessionIn, userOf } from './tokens';

const ANONYMOUS =
  /^\/(public|catalogue|forms|master-data|auth\/mobile\/(password-login|password\/|otp\/|refresh)|mobile\/runtime\/)/;
const WITHOUT_TENANT = /^\/(auth|invitations|me)(\/|$)/;

/** Who asks, and for which of their workspaces. */
export const access =
  (base: string): MiddlewareHandler<Env> =>
  async (c, next) => {
    const path = c.req.path.slice(base.length);
    if (ANONYMOUS.test(path)) return next();

    const user = userOf(c.var.box, sessionIn(c));
    if (!user) throw new Refusal(401, 'UNAUTHENTICATED', 'Sign in first.');
    c.set('user', user);

    const tenant = c.req.header('X-Tenant-Id');
    const workspace = user.workspaces.find(
      ({ tenant_id }) => tenant_id === tenant && !isSuspended(c.var.box, user.id, tenant_id),
    );
    // The paths of WITHOUT_TENANT may leave the header out and then run with no workspace set, but
    // a header that names a foreign or suspended tenant is refused there too.
    if (workspace) c.set('workspace', workspace);
    else if (tenant || !WITHOUT_TENANT.test(path)) {
      throw new Refusal(403, 'TENANT_FORBIDDEN', 'This workspace is not yours.');
    }
    return next();
  };
