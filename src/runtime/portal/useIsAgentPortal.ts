import { roleToPortal } from '@/core/portals';
import { useSession } from '@/core/session';

/** Whether the account screens, which all portals share, stand in the agents' frame. */
export const useIsAgentPortal = (): boolean =>
  useSession((state) => roleToPortal(state.activeWorkspace?.role_code) === 'agent');
