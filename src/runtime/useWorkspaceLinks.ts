import { useSession } from '@/core/session';

const CHANGE = { label: 'changeWorkspace', icon: 'arrow-left-right', to: '/(auth)/role' } as const;
const JOIN = { label: 'partnerJoinInvitation', icon: 'ticket', to: '/(auth)/invitation' } as const;

/** From every account to the person's other workspaces, and to a further one. */
export function useWorkspaceLinks() {
  const hasSeveral = useSession((state) => (state.bootstrap?.workspaces.length ?? 0) > 1);
  return hasSeveral ? [CHANGE, JOIN] : [JOIN];
}
