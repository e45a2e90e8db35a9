/*
 * Heads a claim screen with a compact hero card: policy title, claim number, insurer and status
 * chip. It gets the policy and insurer through `useClaimPolicy`, so a screen passes the claim and
 * whatever extra lines or details it wants.
 */
import type { ClaimRecord } from '@/core/api/claims';
import type { PolicyRecord } from '@/core/api/policies';
import { productIcon } from '@/core/domain/categories';
import { policyLine, policyTitle } from '@/core/domain/policyDisplay';
import { unbroken } from '@/features/policies/policyNumber';
import { useTranslation } from '@/i18n/useTranslation';
import { HeroCard } from '@/ui/brand/HeroCard';
import type { MetaItem } from '@/ui/brand/MetaGrid';
import { ClaimStatusChip } from './ClaimStatusChip';
import { useClaimPolicy } from './useClaimPolicy';

interface Props {
  claim: ClaimRecord;
  /** Under the claim's number. */
  lines?: readonly (string | null | undefined)[];
  /** With the policy's number as a line of its own. */
  withPolicyNumber?: boolean;
  /**
   * A function, since the policy is looked up in here; it is called on each render and must cope
   * with null.
   */
  meta?: (policy: Partial<PolicyRecord> | null) => readonly MetaItem[];
}

/** Which claim a screen is about. */
export function ClaimHeadline({ claim, lines = [], withPolicyNumber = false, meta }: Props) {
  const { t, language } = useTranslation();
  const { policy, insurer } = useClaimPolicy(claim);
  const title = policyTitle(policy, t('claimPolicyLabel'), language);
  // An empty number makes the `&&` in `lines` yield '' instead of a label with nothing after it.
  const number = withPolicyNumber ? unbroken(policy?.policy_number) : '';
  return (
    <HeroCard
      compact
      icon={productIcon(title, policyLine(policy))}
      title={title}
      lines={[claim.claim_number, number && t('claimPolicyNo', { number }), ...lines]}
      provider={insurer.name}
      mark={insurer}
      chip={<ClaimStatusChip status={claim.status} />}
      meta={meta?.(policy)}
    />
  );
}
