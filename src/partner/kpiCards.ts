import type { KpiMetric } from '@/core/api/agent';
import type { CopyKey } from '@/i18n/en';
import { type CapabilitySet, hrefVisible } from '@/runtime/capabilityRules';

/** What a portal's home knows of a figure, by the key that the server gives it, else by its label. */
export type KpiRoutes = Readonly<Record<string, { readonly label: CopyKey; readonly href: string }>>;

export interface KpiCard {
  id: string;
  label: CopyKey | null;
  /** The server's words, for a figure that the portal does not know. */
  ownLabel: string;
  value: string;
  href: string | null;
}

/** Addresses of the app's own screens; "//" would lead out of it. */
const isInside = (href: string) => /^\/(?!\/)/.test(href);

const isUrgent = ({ tone, value }: KpiMetric) =>
  (tone === 'warning' || tone === 'danger') && String(value ?? '') !== '0';

/** The figures that wait for the person, and the others; each leads to its list if the person may see that. */
export function kpiCards(
  metrics: readonly KpiMetric[],
  routes: KpiRoutes,
  capabilities?: CapabilitySet | null,
): { urgent: KpiCard[]; others: KpiCard[] } {
  const card = (metric: KpiMetric): KpiCard => {
    const id = metric.key || metric.label || '';
    const route = Object.hasOwn(routes, id) ? routes[id] : undefined;
    const own = metric.href && isInside(metric.href) ? metric.href : null;
    const href = own ?? route?.href ?? null;
    return {
      id,
      label: route?.label ?? null,
      ownLabel: metric.label ?? '',
      value: String(metric.value ?? ''),
      href: href && hrefVisible(capabilities, href) ? href : null,
    };
  };
  return {
    urgent: metrics.filter(isUrgent).map(card),
    others: metrics.filter((metric) => !isUrgent(metric)).map(card),
  };
}
