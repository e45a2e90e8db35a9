/*
 * Checks selectedTab against the real tab lists: nested addresses, earnings pages that lie outside
 * the wallet's address, and look-alikes such as /agent/leadsheet, which share a prefix with a tab
 * but not a whole segment.
 */
import { agentTabs, brokerTabs, carrierTabs, selectedTab } from './portalTabs';

test.each([
  [agentTabs, '/agent', 'Home'],
  [agentTabs, '/agent/leads/7', 'Leads'],
  [agentTabs, '/agent/renewals', 'Home'],
  [agentTabs, '/agent/withdrawal', 'Earnings'],
  [agentTabs, '/agent/commissions/15', 'Earnings'],
  [agentTabs, '/agent/withdrawalsome', 'Home'],
  [agentTabs, '/agent/leadsheet', 'Home'],
  [agentTabs, '/account/security', undefined],
  [brokerTabs, '/broker/commissions/9', 'Earnings'],
  [carrierTabs, '/carrier/quote-requests', 'Home'],
])('of %j, %s belongs to %s', (tabs, path, label) => {
  expect(selectedTab(tabs, path)?.label).toBe(label);
});
