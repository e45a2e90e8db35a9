/*
 * Explains the decision on a claim and offers what can follow from it. Claim, timeline and
 * settlement offer load separately: the claim controls whether the body appears, the status and
 * timeline together give the outcome, and the offer adds amounts and terms. The parts below the
 * main component each draw one section from these values. Settlement and appeal are offered
 * according to the status, not the outcome.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { type ClaimRecord, ClaimsApi, type SettlementOffer } from '@/core/api/claims';
import { claimActionAllowed, claimActionClosed, normalizeClaimStatus } from '@/core/domain/claims';
import { num } from '@/core/domain/num';
import { ClaimStatusChip } from '@/features/claims/ClaimStatusChip';
import { type Decision, decisionOutcome, latestDecision } from '@/features/claims/decisionOutcome';
import { noneYet } from '@/features/claims/noneYet';
import { useClaimPolicy } from '@/features/claims/useClaimPolicy';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { MetaGrid, type MetaItem } from '@/ui/brand/MetaGrid';
import { asOne } from '@/ui/data/asOne';
import { InlineState } from '@/ui/data/InlineState';
import { StatePanel } from '@/ui/data/StatePanel';
import { useFormatters } from '@/ui/data/useFormatters';
import { type LoadState, useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { InfoRow } from '@/ui/kit/InfoRow';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function ClaimDecision() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const claim = useLoad(() => ClaimsApi.show(id), [id], 'claims');
  const history = useLoad(() => ClaimsApi.timeline(id), [id], 'claims');
  // The offer can load successfully as null, meaning there is none yet. That is a normal state
  // here, and the payment summary has its own text for it.
  const offer = useLoad(() => noneYet(ClaimsApi.settlement(id)), [id], 'claims');

  const status = claim.data?.status;
  const timeline = history.data;
  // Undefined status or timeline is passed on as it is while loading. A null outcome is possible
  // and is handled by `Outcome`, and it also keeps the payment summary hidden.
  const outcome = decisionOutcome(status, timeline);
  const settlement = offer.data;
  // Controls both ways to the settlement screen, the footer button and the banner in the body, so
  // they appear and vanish together.
  const canSettle = claimActionAllowed('settlement', status);
  const settle = () => router.push({ pathname: '/claim/[id]/settlement', params: { id } });

  // Without a decision to show, the panel falls back to the status chip, adding the "not yet" text
  // if the action is reported closed. The payment summary needs an outcome other than DECLINED,
  // while the terms card depends on the offer alone.
  return (
    <Screen
      footer={
        canSettle && (
          <CtaBar>
            <Button icon="arrow-right" label={t('decisionContinueSettlement')} onPress={settle} />
          </CtaBar>
        )
      }
    >
      <BrandHeader title={t('claimDecisionTitle')} subtitle={t('claimDecisionSubtitle')} />
      <StaleNote record={asOne(claim, history, offer)} />
      <StatePanel {...claim}>
        {(record) =>
          claimActionAllowed('decision', status) ? (
            <>
              <Outcome status={status} outcome={outcome} />
              <Facts claim={record} decidedAt={latestDecision(timeline ?? [])?.at} />
              {outcome && outcome !== 'DECLINED' && <PaymentSummary claim={record} offer={offer} />}
              {Boolean(settlement?.terms) && (
                <Card>
                  <Text type="cardTitle">{t('decisionTerms')}</Text>
                  <Text>{settlement?.terms}</Text>
                </Card>
              )}
              {canSettle && (
                <Banner
                  icon="wallet"
                  title={t('claimNextStepLabel')}
                  body={t('decisionNextSettlement')}
                  onPress={settle}
                />
              )}
              {claimActionAllowed('appeal', status) && (
                <Banner
                  icon="scale"
                  tint="gold"
                  title={t('decisionAppealTitle')}
                  body={t('decisionAppealBody')}
                  onPress={() => router.push({ pathname: '/claim/[id]/appeal', params: { id } })}
                />
              )}
            </>
          ) : (
            <Card>
              <ClaimStatusChip status={status} />
              {claimActionClosed('decision', status) && <Text>{t('decisionNotYet')}</Text>}
            </Card>
          )
        }
      </StatePanel>
    </Screen>
  );
}

/**
 * Has one title for each outcome that can be shown. The constant typing keeps the values as exact
 * translation keys, which `t` can then be checked against.
 */
const TITLES = {
  APPROVED: 'decisionApproved',
  PARTIALLY_APPROVED: 'decisionPartial',
  DECLINED: 'decisionDeclined',
} as const;

function Outcome({ status, outcome }: { status?: string | null; outcome: Decision | null }) {
  const { t } = useTranslation();
  // A dispute is read from the status and not from the outcome, because a contested claim can
  // still carry the decision being contested.
  const isContested = normalizeClaimStatus(status) === 'DISPUTED';
  const isDeclined = outcome === 'DECLINED';
  // The dispute text takes precedence. A disputed claim whose outcome is DECLINED keeps the red
  // banner and the declined title, but its body explains the dispute instead of the refusal.
  const body = isContested
    ? 'claimStatusMsg_DISPUTED'
    : isDeclined
      ? 'decisionDeclinedBody'
      : 'decisionApprovedBody';
  // `TITLES` has no entry for a null outcome, so this case must return before the lookup below.
  // The status chip takes the place of the title.
  if (!outcome) {
    return (
      <Card>
        <ClaimStatusChip status={status} />
        <Text>{t(body)}</Text>
      </Card>
    );
  }
  return (
    <Banner
      icon={isDeclined ? 'circle-x' : 'circle-check'}
      tint={isDeclined ? 'red' : 'green'}
      title={t(TITLES[outcome])}
      body={t(body)}
    />
  );
}

function Facts({ claim, decidedAt }: { claim: ClaimRecord; decidedAt?: string | null }) {
  const { t, date } = useTranslation();
  const { policy, insurer } = useClaimPolicy(claim);
  // Missing values are treated in two ways. The claim number falls back to a dash, which passes
  // the filter below, so its cell is always there; an absent policy number or insurer name becomes
  // an empty string and its cell is dropped.
  const facts: MetaItem[] = [
    { icon: 'hash', label: t('claimNumberLabel'), value: claim.claim_number ?? '—' },
    { icon: 'calendar', label: t('decisionDate'), value: date(decidedAt) },
    { icon: 'file-text', label: t('claimPolicyNumberLabel'), value: policy?.policy_number ?? '' },
    { icon: 'building-2', label: t('insurer'), value: insurer.name ?? '' },
  ];
  return (
    <Card>
      <MetaGrid columns={2} items={facts.filter(({ value }) => value)} />
      {Boolean(claim.description) && (
        <View>
          <Text type="meta" color={colors.neutral600}>
            {t('decisionIncidentSummary')}
          </Text>
          <Text>{claim.description}</Text>
        </View>
      )}
      {insurer.name && (
        <View style={styles.insurer}>
          <InstitutionMark size={28} {...insurer} />
          <Text type="label">{insurer.name}</Text>
        </View>
      )}
    </Card>
  );
}

interface PaymentProps {
  claim: ClaimRecord;
  /**
   * The whole load state is passed so that the summary can tell an offer still loading, one that
   * failed, and a null one apart.
   */
  offer: LoadState<SettlementOffer | null>;
}

/**
 * The claimed and approved rows come from the claim and don't wait for the offer. Excess and net
 * payable exist on the offer alone, so they sit inside the inline state, which covers its loading,
 * failure and absence without hiding the rows above.
 */
function PaymentSummary({ claim, offer }: PaymentProps) {
  const { t } = useTranslation();
  const { xaf } = useFormatters();
  const amount = (minor: unknown) => xaf(num(minor));
  const claimed = num(claim.estimated_loss_minor);
  // The amount on the claim comes first and the offered amount is a fallback for null. Because
  // `??` is used, an approved amount of 0 stays 0: with 0 approved and 50000 offered, the row
  // shows zero. If both are null the row is left out.
  const approved = num(claim.approved_amount_minor) ?? num(offer.data?.offered_minor);
  return (
    <Card>
      <Text type="cardTitle">{t('decisionPaymentSummary')}</Text>
      {claimed !== null && <InfoRow label={t('decisionClaimed')} value={xaf(claimed)} />}
      {approved !== null && <InfoRow label={t('decisionApprovedAmount')} value={xaf(approved)} />}
      <InlineState record={offer} empty={t('decisionOfferPending')}>
        {(settlement) => (
          <>
            <InfoRow label={t('decisionExcess')} value={`− ${amount(settlement.deductible_minor)}`} />
            <InfoRow strong label={t('decisionNetPayable')} value={amount(settlement.net_minor)} />
          </>
        )}
      </InlineState>
    </Card>
  );
}

const styles = StyleSheet.create({
  insurer: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
});
