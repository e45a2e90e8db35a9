/*
 * Lists the server's hits of one record type under a heading with their count. The type decides
 * the icon, the tint and the words for a status, while each hit brings its own title and route.
 */
import type { Href } from 'expo-router';
import type { SearchHit } from '@/core/api/search';
import { type SearchGroup, type SearchPortal, searchHitRoute } from '@/core/domain/search';
import { statusCode } from '@/core/domain/statuses';
import { useTranslation } from '@/i18n/useTranslation';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import type { IconName } from '@/ui/kit/iconPaths';
import { RecordRow } from '@/ui/kit/RecordRow';
import { ListRows } from '@/ui/list/ListRows';

interface Props {
  group: SearchGroup<SearchHit>;
  /**
   * Given apart from the hits, since the server can count more than it sends: a heading may say 40
   * above far fewer rows.
   */
  count: number;
  portal: SearchPortal;
}

/**
 * A type that isn't listed here gets the search icon.
 */
const ICONS: Readonly<Record<string, IconName>> = {
  customers: 'users',
  policies: 'shield-check',
  claims: 'file-text',
  quotes: 'tag',
  documents: 'file-text',
  vehicles: 'car',
  risk_assets: 'car',
};

/** Where the words for a type's status codes stand. */
const STATUSES: Readonly<Record<string, string>> = {
  policies: 'policyStatus_',
  claims: 'claimStatus_',
  quotes: 'quoteStatus_',
  documents: 'docStatus_',
};

/** The records of one type that the server found. */
export function RecordHits({ group: { type, hits }, count, portal }: Props) {
  const { td } = useTranslation();
  const draw = (hit: SearchHit) => {
    // For a policy with the code ACTIVE the key is policyStatus_ACTIVE; a type without its own
    // prefix uses status_. The bare code is the fallback, and an empty code skips the look-up.
    const status = statusCode(hit.status);
    // The group's type is laid over the hit, so the route doesn't depend on the hit naming its
    // own. Without a route the row gets no target.
    const route = searchHitRoute({ ...hit, type }, portal);
    return (
      <RecordRow
        icon={ICONS[type] ?? 'search'}
        tint={type === 'claims' ? 'gold' : 'blue'}
        title={hit.title ?? ''}
        subtitle={hit.subtitle}
        status={status && td(`${STATUSES[type] ?? 'status_'}${status}`, status)}
        tone="info"
        to={route ? (route as Href) : undefined}
      />
    );
  };

  return (
    <HeadedSection title={`${td(`searchType_${type}`, type)} (${count})`}>
      <ListRows rows={hits} keyOf={({ id }) => id} draw={draw} apart={false} />
    </HeadedSection>
  );
}
