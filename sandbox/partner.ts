import { type Call, Refusal } from './http';

/** The partner who asks, known by the workspace. Nobody else has business here. */
export function partnerOf({ var: { workspace } }: Call, kind: 'AGENT' | 'BROKER'): string {
  if (workspace.role_code.startsWith(kind)) return workspace.tenant_id;
  throw new Refusal(403, 'FORBIDDEN', 'This belongs to another kind of partner.');
}
