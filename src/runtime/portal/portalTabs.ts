/*
 * Holds the tab lists of the portals and decides which tab a path belongs to. selectedTab first
 * maps the agent's earnings pages to the wallet, then keeps the tabs that the path lies within and
 * takes the one with the longest address. Each list holds its portal's root, so a path inside the
 * portal that fits no other tab falls to Home.
 */
import type { IconName } from '@/ui/kit/iconPaths';

export interface PortalTab {
  /** Names the tab and its text, `portalTab_Home`. */
  readonly label:
    | 'Home'
    | 'Leads'
    | 'Customers'
    | 'Policies'
    | 'Earnings'
    | 'Claims'
    | 'Underwriting'
    | 'Payments';
  readonly icon: IconName;
  /**
   * Also matched as a prefix, so it must not end in a slash: isWithin adds its own.
   */
  readonly href: string;
}

/**
 * PortalTabBar knows the agents' look by this very array, so hand it on uncopied.
 */
export const agentTabs: readonly PortalTab[] = [
  { label: 'Home', icon: 'house', href: '/agent' },
  { label: 'Leads', icon: 'user-plus', href: '/agent/leads' },
  { label: 'Customers', icon: 'contact', href: '/agent/clients' },
  { label: 'Policies', icon: 'file-text', href: '/agent/policies' },
  { label: 'Earnings', icon: 'circle-dollar-sign', href: '/agent/wallet' },
];

export const brokerTabs: readonly PortalTab[] = [
  { label: 'Home', icon: 'house', href: '/broker' },
  { label: 'Customers', icon: 'contact', href: '/broker/clients' },
  { label: 'Policies', icon: 'file-text', href: '/broker/policies' },
  { label: 'Claims', icon: 'shield-alert', href: '/broker/claims' },
  { label: 'Earnings', icon: 'wallet', href: '/broker/commissions' },
];

/** The insurers' portal. */
export const carrierTabs: readonly PortalTab[] = [
  { label: 'Home', icon: 'house', href: '/carrier' },
  { label: 'Underwriting', icon: 'clipboard-check', href: '/carrier/referrals' },
  { label: 'Claims', icon: 'shield-alert', href: '/carrier/claims' },
  { label: 'Policies', icon: 'file-text', href: '/carrier/policies' },
  { label: 'Payments', icon: 'hand-coins', href: '/carrier/payments' },
];

/**
 * The added slash keeps segments whole: /agent/leads/7 lies within /agent/leads, /agent/leadsheet
 * does not.
 */
const isWithin = (path: string, href: string) => path === href || path.startsWith(`${href}/`);

/** What belongs to an agent's wallet without standing under its address. */
const EARNINGS = ['/agent/commissions', '/agent/withdrawal', '/agent/withdrawals'];

/** The tab that leads closest to where the person is. */
export function selectedTab(tabs: readonly PortalTab[], path: string): PortalTab | undefined {
  // Without this step /agent/withdrawal would match /agent alone and light Home.
  const place = EARNINGS.some((href) => isWithin(path, href)) ? '/agent/wallet' : path;
  // /agent/leads/7 lies within both /agent and /agent/leads, and the longer one wins whatever the
  // order of the list. The filter makes a new array, so the sort leaves the shared list as it was.
  return tabs.filter(({ href }) => isWithin(place, href)).sort((a, b) => b.href.length - a.href.length)[0];
}
