/*
 * Takes the policy and customer from the address, loads the policies to choose from, and shows the
 * claim form once they are there. The form sends through the given portal's own report call. A
 * filed claim replaces this screen with its detail, so going back does not lead to the form that
 * was just sent.
 */
import { type Href, router, useLocalSearchParams } from 'expo-router';
import { type BookPortal, PartnerBook } from '@/core/api/partnerBook';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { Screen } from '@/ui/kit/Screen';
import { AssistedClaimForm } from './AssistedClaimForm';
import type { ClaimablePolicy } from './assistedClaim';

interface Props {
  portal: BookPortal;
  /** The policies to choose from, for what the link asks for. */
  loadPolicies: (policyId?: string, customerId?: string) => Promise<readonly ClaimablePolicy[]>;
}

/** Where agents and brokers report a client's loss. */
export function AssistedClaimScreen({ portal, loadPolicies }: Props) {
  const { customerId, policyId } = useLocalSearchParams<{ customerId?: string; policyId?: string }>();
  const { t } = useTranslation();
  // `loadPolicies` is one of the dependencies, so callers need to pass a function that stays the
  // same between renders; one written inline would be a new dependency each time.
  const policies = useLoad(() => loadPolicies(policyId, customerId), [policyId, customerId, loadPolicies]);
  return (
    <Screen>
      <BrandHeader title={t('pdAssistClaim')} subtitle={t('pdAssistClaimSubtitle')} />
      <StatePanel {...policies}>
        {(claimable) => (
          <AssistedClaimForm
            policies={claimable}
            initialPolicyId={policyId}
            submit={PartnerBook[portal].reportClaim}
            onFiled={(id) => router.replace(`/${portal}/claims/${id}` as Href)}
          />
        )}
      </StatePanel>
    </Screen>
  );
}
