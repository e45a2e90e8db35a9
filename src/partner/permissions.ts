import { useSession } from '@/core/session';
import { hasPermission } from '@/runtime/capabilityRules';

/** What the person may do in the active workspace; null without one. */
export const useWorkspacePermissions = (): readonly string[] | null =>
  useSession((state) => state.activeWorkspace?.permissions ?? null);

export const usePermission = (permission: string): boolean =>
  hasPermission(useWorkspacePermissions(), permission);
