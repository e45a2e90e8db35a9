/*
 * Presents the settlement offer of a claim, takes the customer's decision on it and tracks the
 * steps that follow. Three loads feed the screen: the offer drives the footer and the panel, the
 * claim fills the headline, and the timeline supplies the decision date. A decision is sent
 * through one shared action, after which the offer is replaced or reloaded and the claim is loaded
 * again. As the footer depends on the status OFFERED, its buttons go away once the new offer
 * carries another status.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { ClaimsApi, type SettlementOffer } from '@/core/api/claims';
import { claimDecisionDate } from '@/core/domain/claims';
import { num } from '@/core/domain/num';
import { statusCode } from '@/core/domain/statuses';
import { askClaimsTeam } from '@/features/claims/askClaimsTeam';
import { ClaimHeadline } from '@/features/claims/ClaimHeadline';
import { noneYet } from '@/features/claims/noneYet';
import { PayoutCard } from '@/features/claims/PayoutCard';
import { SettlementPanel } from '@/features/claims/SettlementPanel';
import { RailStep } from '@/features/claims/StepRail';
import { settlementSteps } from '@/features/claims/settlementSteps';
import { colon } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { OnePressMissing } from '@/ui/stepUp/OnePressMissing';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function Settlement() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, date, language } = useTranslation();
  const offer = useLoad(() => noneYet(ClaimsApi.settlement(id)), [id], 'claims');
  // The claim's data is split from the rest of its load, so record keeps the reload that decide
  // needs after an answer.
  const { data: claim, ...record } = useLoad(() => ClaimsApi.show(id), [id]);
  // Falls back to an empty list, so claimDecisionDate can be called before the timeline is there
  // or when it fails to load.
  const { data: timeline = [] } = useLoad(() => ClaimsApi.timeline(id), [id]);
  const deciding = useAction();

  const held = offer.data;
  // False while nothing is loaded, which also keeps the footer away. Both constants are const, so
  // TypeScript knows that held exists wherever isOffered is true; making either a let would lose
  // that.
  const isOffered = held?.status === 'OFFERED';
  const decide = (decision: 'ACCEPT' | 'REJECT') => {
    const accepts = decision === 'ACCEPT';
    // The answer may come back without a record, and then the offer is fetched again. That reload
    // is awaited, so the action stays busy until it is over and the old buttons cannot be pressed
    // meanwhile. The claim's reload is not awaited, since the decision does not depend on it. If
    // decideSettlement rejects, neither is touched.
    const send = async () => {
      const decided = await ClaimsApi.decideSettlement(id, decision);
      if (decided) offer.setData(decided);
      else await offer.reload();
      void record.reload();
    };
    // The question's texts follow the decision, and danger is the opposite of accepts: 'REJECT'
    // makes accepts false and danger true.
    void deciding.run(send, {
      ask: {
        title: t(accepts ? 'settleAcceptQ' : 'settleRejectQ'),
        body: t(accepts ? 'settleAcceptBody' : 'settleRejectBody'),
        confirm: t(accepts ? 'settleAccept' : 'settleReject'),
        danger: !accepts,
      },
      stepUpReturn: 'CLAIM_SETTLEMENT_DECISION',
    });
  };

  // Rejecting stays possible when net_minor cannot be read, as that check is on the accept button
  // alone. An amount of 0 is not null and can be accepted. Both buttons watch the same running
  // flag, so a rejection under way also shows as loading on the accept button.
  return (
    <Screen
      onRefresh={offer.reload}
      footer={
        isOffered && (
          <CtaBar>
            {deciding.onePressMissing && <OnePressMissing />}
            <Button
              label={t('settleAcceptCta')}
              loading={deciding.running}
              // Nobody agrees to an amount that they cannot read.
              disabled={num(held.net_minor) === null}
              onPress={() => decide('ACCEPT')}
            />
            <Button
              variant="secondary"
              label={t('settleRejectCta')}
              disabled={deciding.running}
              onPress={() => decide('REJECT')}
            />
          </CtaBar>
        )
      }
    >
      <BrandHeader
        title={t('settleTitle')}
        subtitle={isOffered ? t('settleDue', { date: date(held.decision_deadline) }) : t('settleSubtitle')}
      />
      {claim && (
        <ClaimHeadline
          withPolicyNumber
          claim={claim}
          lines={[t('claimIncidentDate') + colon(language) + date(claim.incident_at)]}
        />
      )}
      <SettlementPanel offer={offer}>
        {(known) => (
          <>
            <Tracking offer={known} decidedAt={claimDecisionDate(timeline)} />
            {Boolean(known.terms) && (
              <Card>
                <Text type="cardTitle">{t('decisionTerms')}</Text>
                <Text>{known.terms}</Text>
              </Card>
            )}
            <ActionError
              error={deciding.error}
              retryLabel={t('refresh')}
              onRetry={() => void offer.reload()}
            />
            <Banner
              icon="wallet"
              title={t('settleTrackPayment')}
              body={t('settlePaySubtitle')}
              onPress={() => router.push({ pathname: '/claim/[id]/settlement-payment', params: { id } })}
            />
            <Banner
              icon="headset"
              tint="neutral"
              title={t('settleNeedHelp')}
              body={t('settleNeedHelpBody')}
              onPress={() => askClaimsTeam({ id, claim_number: claim?.claim_number })}
            />
          </>
        )}
      </SettlementPanel>
    </Screen>
  );
}

/**
 * Draws the payout card with the list of steps inside. It works on the offer alone, apart from
 * decidedAt, which comes from the claim's timeline and may be null.
 */
function Tracking({ offer, decidedAt }: { offer: SettlementOffer; decidedAt: string | null }) {
  const { t, td, date, language } = useTranslation();
  const { status, payment_status, payment_reference } = offer;
  // Either the offer or the payment can settle it: a status of ACCEPTED is enough without payment,
  // and a payment code of PAID is enough whatever the offer's status says.
  const isSettled = status === 'ACCEPTED' || status === 'PAID' || statusCode(payment_status) === 'PAID';
  const steps = settlementSteps(offer);
  // A step that is not done shows its title in grey without the body text, so nothing is told as
  // fact before it happened. The decision date appears on the 'approved' step alone, and just when
  // there is one. The label joins title and state in words, because colour alone does not tell
  // them apart; with four steps, index 3 is the last.
  return (
    <PayoutCard
      state={td(`settlementStatus_${status}`, status)}
      settled={isSettled}
      reference={payment_reference}
    >
      <Text type="meta" color={colors.neutral600}>
        {t('settleTrackingBody')}
      </Text>
      <View role="list">
        {steps.map(({ key, title, body, done }, index) => (
          <RailStep
            key={key}
            state={done ? 'done' : 'upcoming'}
            last={index === steps.length - 1}
            label={t(title) + colon(language) + t(done ? 'stepDone' : 'stepUpcoming')}
          >
            <View style={styles.step}>
              <Text type="label" color={done ? colors.navy950 : colors.neutral500} style={styles.title}>
                {t(title)}
              </Text>
              {key === 'approved' && decidedAt && (
                <Text type="meta" color={colors.neutral600}>
                  {date(decidedAt)}
                </Text>
              )}
            </View>
            {done && (
              <Text type="meta" color={colors.neutral600}>
                {t(body)}
              </Text>
            )}
          </RailStep>
        ))}
      </View>
    </PayoutCard>
  );
}

/**
 * The title takes the spare width and pushes the date to the far end; where both do not fit, the
 * row wraps and the date moves below.
 */
const styles = StyleSheet.create({
  step: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.x2 },
  title: { flexGrow: 1, flexShrink: 1 },
});
