/*
 * Turns an institution into a list row with its mark, name, city, product count and kind, linking
 * to its page.
 */
import type { InstitutionRecord } from '@/core/api/institutions';
import { useTranslation } from '@/i18n/useTranslation';
import { markOf } from '@/ui/art/institutionLogo';
import { RecordRow } from '@/ui/kit/RecordRow';
import { institutionRoute } from './institutionRoute';
import { useInstitutionWords } from './useInstitutionWords';

/** An insurer or a broker among all others. */
export function ProviderRow({ provider }: { provider: InstitutionRecord }) {
  const { t } = useTranslation();
  const { productCount } = useInstitutionWords();
  const { name, city, type } = provider;
  // Two labels cover all types: whatever isn't an insurer is shown as a broker.
  const kind = t(type === 'insurer' ? 'insurer' : 'broker');
  // An empty city or product count is filtered out, so the dot stands only between two real parts.
  return (
    <RecordRow
      mark={markOf(provider)}
      title={name}
      subtitle={[city, productCount(provider)].filter(Boolean).join(' · ')}
      status={kind}
      tone="neutral"
      label={`${name}. ${kind}`}
      to={institutionRoute(provider)}
    />
  );
}
