/*
 * Asks the person whether they are insured already before they pay again. The error carries the
 * policies in question, and an empty list stands for policies that could not be read. AskFirst
 * supplies the second button, which calls the error's deny before onPay.
 */
import { router } from 'expo-router';
import { insurerName, policyTitle } from '@/core/domain/policyDisplay';
import { policyStatusInfo } from '@/core/domain/statuses';
import { useTranslation } from '@/i18n/useTranslation';
import { useFormatters } from '@/ui/data/useFormatters';
import { insuredObjectLabel } from '../insuredObject';
import { AskedRecord, AskFirst } from './AskFirst';
import type { MaybeInsuredError } from './samePurchase';

interface Props {
  error: MaybeInsuredError;
  /** Looks again; pays, once the person has said that no policy covers the same. */
  onPay: (() => void) | undefined;
}

/** Policies of the person may cover already what they are about to pay for, or cannot be read just now. */
export function MaybeInsured({ error, onPay }: Props) {
  const { t, language } = useTranslation();
  const { date } = useFormatters();
  const { policies } = error;
  const [first, ...others] = policies;
  // With nothing to show, the first button tries again through onPay without calling deny, so the
  // question is not answered by it.
  if (!first)
    return (
      <AskFirst
        error={error}
        body={t('mpUnreadBody')}
        seeLabel={t('tryAgain')}
        onSee={() => onPay?.()}
        onPay={onPay}
      />
    );
  // One policy opens on its own page; with two, others holds one and the list of policies opens
  // instead. The button's label below follows the same test.
  const see = () =>
    others.length > 0
      ? router.push('/(customer)/(tabs)/policies')
      : router.push({ pathname: '/policy/[id]', params: { id: first.id } });
  return (
    <AskFirst
      error={error}
      body={t('mpPolicyBody')}
      seeLabel={t(others.length > 0 ? 'myPoliciesTitle' : 'viewPolicy')}
      onSee={see}
      onPay={onPay}
    >
      {policies.map((policy) => (
        <AskedRecord
          key={policy.id}
          status={policyStatusInfo(policy.status, language)}
          names={[policyTitle(policy, '', language), insurerName(policy)]}
          insured={insuredObjectLabel(policy)}
          facts={policy.coverage_ends_at ? t('coverEnds', { date: date(policy.coverage_ends_at) }) : null}
        />
      ))}
    </AskFirst>
  );
}
