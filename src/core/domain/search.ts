/** The types of results, in the order in which they are shown. */
export const SEARCH_TYPES = [
  'customers',
  'policies',
  'claims',
  'quotes',
  'documents',
  'vehicles',
  'risk_assets',
] as const;

/**
 * What grouping and routing need to know of a hit. Callers may pass richer hits; `groupSearch`
 * keeps their other members.
 */
export interface SearchHitFacts {
  id: string;
  type?: string | null;
  /**
   * A hit without a score ranks as 0.
   */
  score?: number | null;
  party_id?: string | null;
}

export interface SearchGroup<H> {
  type: string;
  hits: H[];
}

/**
 * Either one flat list, whose hits carry their own type, or lists under the name of their type.
 */
type Results<H> = readonly (H | null)[] | Readonly<Record<string, readonly (H | null)[] | null>>;

/** The hits of a search by type, the best ones first. Types that the app does not know come last. */
export function groupSearch<H extends SearchHitFacts>(
  answer: { results?: Results<H> | null } | null | undefined,
): SearchGroup<H>[] {
  const results = answer?.results ?? [];
  // Brings both shapes to one flat list. A hit's own type wins over the key it came under; null
  // hits pass through here and are skipped below.
  const hits: readonly (H | null)[] = Array.isArray(results)
    ? results
    : Object.entries(results).flatMap(([type, ofType]) =>
        (ofType ?? []).map((hit: H | null) => hit && { ...hit, type: hit.type ?? type }),
      );

  const groups = new Map<string, H[]>();
  for (const hit of hits) {
    if (!hit?.id) continue;
    const type = hit.type ?? '';
    // Each group gets a fresh array, so sorting it later leaves the server's answer untouched.
    groups.set(type, [...(groups.get(type) ?? []), hit]);
  }

  const known: readonly string[] = SEARCH_TYPES;
  // Unknown types share the place after the last known one: "customers" is 0, "claims" 2 and
  // "planets" 7. The sort is stable, so unknown types keep the order in which they arrived.
  const place = (type: string) => (known.includes(type) ? known.indexOf(type) : known.length);
  return [...groups]
    .map(([type, ofType]) => ({ type, hits: ofType.sort((a, b) => (b.score ?? 0) - (a.score ?? 0)) }))
    .sort((a, b) => place(a.type) - place(b.type));
}

export type SearchPortal = 'customer' | 'agent' | 'broker' | 'carrier';

/**
 * A type that is absent under a portal has no screen there, and `searchHitRoute` gives null for
 * it. Each route ends in a slash because the id is appended directly.
 */
const ROUTES: Readonly<Record<SearchPortal, Readonly<Record<string, string>>>> = {
  customer: {
    policies: '/policy/',
    claims: '/claim/',
    quotes: '/quotes/',
    documents: '/documents/',
    vehicles: '/assets/',
    risk_assets: '/assets/',
  },
  agent: {
    policies: '/agent/policies/',
    claims: '/agent/claims/',
    quotes: '/agent/quotes/',
    customers: '/agent/clients/',
  },
  broker: {
    policies: '/broker/policies/',
    claims: '/broker/claims/',
    quotes: '/broker/quotes/',
    customers: '/broker/clients/',
  },
  carrier: { policies: '/carrier/policies/', claims: '/carrier/claims/' },
};

/** The screen that a hit opens; null when this portal has none for it. */
export function searchHitRoute(hit: SearchHitFacts, portal: SearchPortal): string | null {
  const route = ROUTES[portal][hit.type ?? ''];
  if (!route) return null;
  // Only customers carry the party along; a missing or empty party id leaves the query off.
  const party = hit.type === 'customers' && hit.party_id;
  return `${route}${hit.id}${party ? `?partyId=${encodeURIComponent(party)}` : ''}`;
}
