/*
 * Fills a compact hero card from the identity that useRenewalIdentity draws from policy, offer and
 * risk facts. A caller may replace the title and the lines; chip, meta and children pass straight
 * through.
 */
import type { ReactNode } from 'react';
import type { PolicyRecord } from '@/core/api/policies';
import type { OfferRecord, RiskFacts } from '@/core/domain/purchaseRecords';
import { HeroCard } from '@/ui/brand/HeroCard';
import type { MetaItem } from '@/ui/brand/MetaGrid';
import { useRenewalIdentity } from './useRenewalIdentity';

interface Props {
  policy?: PolicyRecord | null;
  offer?: OfferRecord | null;
  riskFacts?: RiskFacts | null;
  chip?: ReactNode;
  meta?: readonly MetaItem[];
  title?: string;
  /** In place of what is insured. */
  lines?: readonly (string | null | undefined)[];
  children?: ReactNode;
}

/** The policy being renewed. */
export function RenewalHero({ policy, offer, riskFacts, title, lines, ...rest }: Props) {
  const identity = useRenewalIdentity(policy, offer, riskFacts);
  // An empty title falls back to the identity's, but an empty array of lines counts as given and
  // hides the vehicle.
  return (
    <HeroCard
      compact
      icon={identity.icon}
      title={title || identity.title}
      provider={identity.provider}
      mark={identity.mark}
      lines={lines ?? [identity.vehicle]}
      {...rest}
    />
  );
}
