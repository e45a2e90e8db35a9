import { PUBLIC_SITE_URL } from '@/core/environment';
import { asFromOutside } from '@/core/links';

export const SECURITY_TARGET = '/account/security';

const NOTIFICATION_TAB_ALIASES: Readonly<Record<string, string>> = {
  '/policies': '/(customer)/(tabs)/policies',
  '/claims': '/(customer)/(tabs)/claims',
  '/home': '/(customer)/(tabs)',
  '/explore': '/(customer)/(tabs)/explore',
  '/profile': '/(customer)/(tabs)/profile',
};

/** Beginnings of texts, not segments: "/payment" also lets "/payments/9" pass. */
const NOTIFICATION_ROUTE_PREFIXES = [
  '/policy/',
  '/policies',
  '/claim/',
  '/claims',
  '/payments',
  '/payment',
  '/wallet',
  '/quotes',
  '/proposals',
  '/documents/',
  '/notifications',
  '/support',
  '/services',
  '/delivery/',
  '/onboarding/kyc',
  '/account/',
  '/confirmation',
  '/(customer)/(tabs)',
];

/** What may name a notification's subject, the first one first. */
const TARGET_FIELDS = ['path', 'target', 'deep_link', 'url'] as const;

type Payload = Partial<Record<(typeof TARGET_FIELDS)[number] | 'type' | 'category', unknown>>;

const isSecurity = (value: unknown) => typeof value === 'string' && value.toUpperCase() === 'SECURITY';
const withoutLastSlashes = (path: string) => path.replace(/\/+$/, '');

export function isSecurityNotification(payload: unknown): boolean {
  if (typeof payload !== 'object' || payload === null) return false;
  const { type, category }: Payload = payload;
  return isSecurity(type) || isSecurity(category);
}

/** The route that a notification opens, whoever wrote it; null when it leads nowhere in this app. */
export function resolveNotificationTarget(payload: unknown): string | null {
  if (isSecurityNotification(payload)) return SECURITY_TARGET;
  const route = routeIn(payload);
  return route ? allowedRoute(route) : null;
}

/** The same for a partner, who is led to the screens of their own portal alone; `home` is where it begins. */
export function resolvePortalTarget(payload: unknown, home: unknown): string | null {
  if (isSecurityNotification(payload)) return SECURITY_TARGET;
  const route = routeIn(payload);
  return typeof home === 'string' && route?.startsWith(`${home}/`) ? route : null;
}

/** The link that a notification brings, as a route of some app like this. */
function routeIn(payload: unknown): string | null {
  if (typeof payload !== 'object' || payload === null) return null;
  const fields: Payload = payload;
  const target = TARGET_FIELDS.map((name) => fields[name]).find(
    (value) => typeof value === 'string' && value,
  );
  const link = typeof target === 'string' ? pathInApp(target.trim()) : '';
  if (!link.startsWith('/') || link.startsWith('//') || link.includes('..')) return null;
  return asFromOutside(link);
}

function pathInApp(link: string): string {
  if (link.startsWith('velmora://')) return `/${link.slice('velmora://'.length)}`;
  if (link.startsWith(`${PUBLIC_SITE_URL}/app/`)) return link.slice(`${PUBLIC_SITE_URL}/app`.length);
  return link;
}

function allowedRoute(route: string): string | null {
  const path = withoutLastSlashes(route.replace(/[?#].*$/s, ''));
  const tab = Object.hasOwn(NOTIFICATION_TAB_ALIASES, path) && NOTIFICATION_TAB_ALIASES[path];
  if (tab) return tab;
  const isAllowed = NOTIFICATION_ROUTE_PREFIXES.some(
    (prefix) => path === withoutLastSlashes(prefix) || path.startsWith(prefix),
  );
  return isAllowed ? route : null;
}
