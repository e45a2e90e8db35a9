import type { WorkspaceMembership } from '@/core/sessionTypes';

/** Whether the workspace lets its holder do this. */
export const mayDo = ({ permissions }: WorkspaceMembership, permission: string): boolean =>
  permissions.some((held) => held === '*' || held === permission);
