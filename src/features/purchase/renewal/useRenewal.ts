import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { InsuranceApi } from '@/core/api/insurance';
import type { PolicyRecord } from '@/core/api/policies';
import { WalletApi } from '@/core/api/wallet';
import { carrierKey, validityLeft } from '@/core/domain/offers';
import type { OfferRecord } from '@/core/domain/purchaseRecords';
import { useNow } from '@/features/purchase/offers/useNow';
import { useAction } from '@/ui/data/useAction';
import { priceRenewal } from './priceRenewal';
import { type RenewalDraft, RenewalFlow } from './renewalFlow';

/** The policy as both sides know it. The wallet's word counts more, and either one alone will do. */
async function findPolicy(id: string): Promise<PolicyRecord | null> {
  const none = () => null;
  const [policy, held] = await Promise.all([
    InsuranceApi.policy(id).catch(none),
    WalletApi.policy(id).catch(none),
  ]);
  return policy || held ? ({ ...policy, ...held } as PolicyRecord) : null;
}

/** New prices come with new offers: whoever had chosen an insurer stays with them. */
function chosenAgain(draft: RenewalDraft, offers: readonly OfferRecord[]): string | null {
  const chosen = draft.result?.offers.find(({ id }) => id === draft.selectedOfferId);
  const again = chosen && offers.find((offer) => carrierKey(offer) === carrierKey(chosen));
  return again?.id ?? null;
}

/**
 * The renewal that the wizard's screens hand on to each other: the policy, and its price, which the first screen
 * that lacks it asks for. What the person is buying stays in hand until they pay the renewal. `renews` on the first
 * screen: a price that has expired counts as none.
 */
export function useRenewal(policyId: string, { renews = false } = {}) {
  const [opened] = useState(() => RenewalFlow.get(policyId));
  const [policy, setPolicy] = useState(opened?.policy ?? null);
  const [policyState, setPolicyState] = useState<'loading' | 'ready' | 'missing'>(
    opened ? 'ready' : 'loading',
  );
  const [held, setHeld] = useState(opened?.result ?? null);
  const quoting = useAction();
  const isFocused = useIsFocused();
  const isOpen = useRef(true);
  const isExpired = validityLeft(held?.quote.expires_at, useNow()).expired;
  // On a phone with a wrong clock even a new price has expired, and another would be no better.
  const [expiredAnew, setExpiredAnew] = useState<string | null>(null);
  const isOld = isExpired && held?.quote.id !== expiredAnew;
  const result = renews && isOld && isFocused ? null : held;

  const loadPolicy = async () => {
    setPolicyState('loading');
    const found = await findPolicy(policyId);
    if (!isOpen.current) return;
    if (found) RenewalFlow.start(found, RenewalFlow.get(found.id)?.result ?? null);
    setPolicy(found);
    setPolicyState(found ? 'ready' : 'missing');
  };

  const prepare = () =>
    quoting.run(async () => {
      if (!policy) return;
      const fresh = await priceRenewal(policy);
      const { quote, offers } = fresh;
      // By now the person may be renewing another policy.
      const draft = RenewalFlow.get(policyId);
      if (draft) RenewalFlow.update({ result: fresh, selectedOfferId: chosenAgain(draft, offers) });
      if (validityLeft(quote.expires_at).expired) setExpiredAnew(quote.id);
      setHeld(fresh);
    });

  const begin = useEffectEvent(() => {
    if (!opened) void loadPolicy();
  });
  useEffect(() => {
    isOpen.current = true;
    begin();
    return () => {
      isOpen.current = false;
    };
  }, []);

  // A price that could not be had is asked for again by the person, not by itself.
  const askForPrice = useEffectEvent(() => {
    if (!quoting.running && !quoting.error) void prepare();
  });
  useEffect(() => {
    if (policyState === 'ready' && !result) askForPrice();
  }, [policyState, result]);

  return {
    policy,
    policyState,
    result,
    offers: result?.offers ?? [],
    isExpired,
    busy: quoting.running,
    error: quoting.error,
    loadPolicy,
    prepare,
    /** Hands the renewal on to the next screen. */
    hold: (choice: Partial<Pick<RenewalDraft, 'selectedOfferId' | 'addons'>>) => {
      if (!policy || !result) return;
      RenewalFlow.start(policy, result);
      RenewalFlow.update(choice);
    },
  };
}

export type Renewal = ReturnType<typeof useRenewal>;
