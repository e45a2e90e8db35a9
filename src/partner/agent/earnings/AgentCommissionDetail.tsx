/*
 * Lays out a single commission from top to bottom: amount and status, policy, calculation,
 * timeline, references and then the actions. Everything is derived from the one `row` at each
 * render, and no state is kept. The helpers of the earnings and commission models do the
 * reckoning, while this component decides what an unknown figure looks like and which parts are
 * left out. Both actions are handed to the caller.
 */
import type { CommissionRecord } from '@/core/api/partnerBook';
import { num } from '@/core/domain/num';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { owedAmount } from '@/partner/commissions/commissionModel';
import { percent } from '@/partner/commissions/percent';
import { AgentButton } from '@/runtime/portal/AgentButton';
import { AgentCard } from '@/runtime/portal/AgentCard';
import { AgentSection } from '@/runtime/portal/AgentSection';
import { KV } from '@/runtime/portal/KV';
import { Text } from '@/ui/Text';
import { agentType, colors } from '@/ui/theme';
import { CommissionChip } from './CommissionChip';
import { commissionSteps } from './commissionSteps';
import { EarningsHero } from './EarningsHero';
import { calculationLines, commissionVocab } from './earnings';
import { Timeline } from './Timeline';

interface Props {
  row: CommissionRecord;
  /**
   * Without this handler, or without a policy id in the row, the button to the policy is not
   * drawn.
   */
  onOpenPolicy?: (policyId: string) => void;
  /**
   * Not enough by itself: the button also needs a commission whose word is 'available' and an
   * amount still owed.
   */
  onWithdraw?: () => void;
}

/** One commission in full, in the agent's own words. */
export function AgentCommissionDetail({ row, onOpenPolicy, onWithdraw }: Props) {
  const { t, td, date, language } = useTranslation();
  // As a const, `policy_id` keeps its narrowing to a string inside the `onPress` closure below.
  const { line_code, policy_status, policy_id, producer_name } = row;
  const { estimated, premium, rate_bps, gross, adjustments, net } = calculationLines(row);
  const owed = owedAmount(row);
  // True when a part has been settled and a part is open: 400 owed of 900 adds the outstanding
  // note, but 900 of 900 or 0 does not, since the headline amount says enough.
  const isPartOpen = owed > 0 && owed !== num(row.amount_minor);
  // Tests for null and not for falsiness, so that a reckoned zero shows as an amount and not as
  // pending.
  const reckoned = (minor: number | null) => (minor === null ? t('ernPendingCalc') : fcfa(minor));
  // References without a value are dropped before drawing; `first` then goes by the index in what
  // is left, so the top row gets it whichever reference that is.
  const references = [
    { label: t('ernCommissionRef'), value: row.id },
    { label: t('ernSettlementBatch'), value: row.statement_number },
    { label: t('ernRuleVersion'), value: row.rule_version },
  ].filter(({ value }) => value);

  // Unknown figures differ by line: gross and net say that the calculation is pending, while
  // premium, rate and adjustments stay blank. Adjustments arrive negative and are negated behind a
  // written minus: -50_000 gives "− " and the amount for 50_000, which is 500 FCFA. Timeline steps
  // without a date keep their label.
  return (
    <>
      <EarningsHero
        amount={estimated ? t('ernPendingCalc') : fcfa(row.amount_minor)}
        note={isPartOpen ? t('ernOutstanding', { amount: fcfa(owed) }) : undefined}
      >
        <CommissionChip row={row} />
      </EarningsHero>
      <AgentSection title={t('ernPolicyInfo')}>
        <AgentCard padded={false}>
          <KV first label={t('ernPolicyNumber')} value={row.policy_number} />
          <KV label={t('ernCustomer')} value={row.customer_name} />
          <KV label={t('ernInsurer')} value={row.carrier_name} />
          <KV
            label={t('ernProduct')}
            value={row.product_name ?? (line_code && td(`line_${line_code}`, line_code))}
          />
          <KV
            label={t('ernPolicyStatus')}
            value={policy_status && td(`policyStatus_${policy_status}`, policy_status)}
          />
          {producer_name && <KV label={t('ernSeller')} value={producer_name} />}
        </AgentCard>
      </AgentSection>
      <AgentSection title={t('ernCalc')}>
        <AgentCard padded={false}>
          <KV first label={t('ernPremium')} value={premium === null ? '' : fcfa(premium)} />
          <KV label={t('ernRate')} value={rate_bps === null ? '' : percent(rate_bps, language)} />
          <KV label={t('ernGross')} value={reckoned(gross)} />
          <KV label={t('ernAdjustments')} value={adjustments === null ? '' : `− ${fcfa(-adjustments)}`} />
          <KV strong label={t('ernNet')} value={reckoned(net)} />
        </AgentCard>
      </AgentSection>
      <AgentSection title={t('ernTimeline')}>
        <AgentCard>
          <Timeline
            steps={commissionSteps(row).map(({ label, at, ...step }) => ({
              ...step,
              label: t(label),
              date: at && date(at),
            }))}
          />
        </AgentCard>
      </AgentSection>
      {references.length > 0 && (
        <AgentSection title={t('ernReferences')}>
          <AgentCard padded={false}>
            {references.map((reference, index) => (
              <KV key={reference.label} first={index === 0} {...reference} />
            ))}
          </AgentCard>
        </AgentSection>
      )}
      {policy_id && onOpenPolicy && (
        <AgentButton variant="secondary" label={t('ernViewPolicy')} onPress={() => onOpenPolicy(policy_id)} />
      )}
      {onWithdraw && commissionVocab(row) === 'available' && owed > 0 && (
        <AgentButton label={t('ernRequestWithdrawal')} onPress={onWithdraw} />
      )}
      <Text color={colors.neutral600} style={agentType.secondary}>
        {t('pcAuditNotice')}
      </Text>
    </>
  );
}
