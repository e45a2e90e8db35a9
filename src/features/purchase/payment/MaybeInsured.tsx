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
  /** Pays, once the person has said that the policy is for something else. */
  onPay: (() => void) | undefined;
}

/** A policy of the person may cover already what they are about to pay for. */
export function MaybeInsured({ error, onPay }: Props) {
  const { t, language } = useTranslation();
  const { date } = useFormatters();
  const { policy } = error;
  const { id, status, coverage_ends_at } = policy;
  return (
    <AskFirst
      error={error}
      body={t('mpPolicyBody')}
      seeLabel={t('viewPolicy')}
      onSee={() => router.push({ pathname: '/policy/[id]', params: { id } })}
      onPay={onPay}
    >
      <AskedRecord
        status={policyStatusInfo(status, language)}
        names={[policyTitle(policy, '', language), insurerName(policy)]}
        insured={insuredObjectLabel(policy)}
        facts={coverage_ends_at ? t('coverEnds', { date: date(coverage_ends_at) }) : null}
      />
    </AskFirst>
  );
}
