/*
 * Shows the shared notifications page with the agent's tabs.
 */
import { PortalNotifications } from '@/partner/PortalNotifications';
import { agentTabs } from '@/runtime/portal/portalTabs';

export default function AgentNotifications() {
  return <PortalNotifications tabs={agentTabs} />;
}
