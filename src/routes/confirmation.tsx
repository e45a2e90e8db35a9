/*
 * Follows a purchase from payment to the issued policy, or to the point where none will come. The
 * proposal id is taken from the route or from the insurance store and handed to Purchase, whose
 * status hook turns it into a stage. That stage, together with the policy, decides the buttons,
 * the stepper and whether the policy or the progress is shown.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useInsurance } from '@/core/purchase/useInsurance';
import { IssuedPolicy } from '@/features/purchase/payment/IssuedPolicy';
import { PurchaseHeadline } from '@/features/purchase/payment/PurchaseHeadline';
import { PurchaseProgress } from '@/features/purchase/payment/PurchaseProgress';
import { useNoWayBack } from '@/features/purchase/payment/useNoWayBack';
import { usePurchaseStatus } from '@/features/purchase/payment/usePurchaseStatus';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { Stepper } from '@/ui/brand/Stepper';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { Button } from '@/ui/kit/Button';
import { Screen } from '@/ui/kit/Screen';

export default function Confirmation() {
  const params = useLocalSearchParams<{
    proposalId?: string;
    /** Opened from the question whether it is for the same, to come back to it. */
    asked?: string;
  }>();
  // Stands in when the route names no proposal: the held proposal comes first, then the one its
  // payment belongs to.
  const heldId = useInsurance(({ proposal, payment }) => proposal?.id ?? payment?.proposal_id);
  // Uses || and not ??, so an empty id in the route also falls back to the held one, and an empty
  // held id ends as undefined.
  const proposalId = params.proposalId || heldId || undefined;
  // The key makes another proposal a fresh mount, so no state of the previous purchase is carried
  // over.
  return <Purchase key={proposalId} proposalId={proposalId} isAsked={params.asked === '1'} />;
}

function Purchase({ proposalId, isAsked }: { proposalId: string | undefined; isAsked: boolean }) {
  const { t } = useTranslation();
  const status = usePurchaseStatus(proposalId, t('cfMissingRef'));
  const { purchase, payment, stage, error, refreshing, refresh } = status;
  // A visit that came from the question must be able to return to it, so the hook gets no id and
  // the header shows its back button. The two go together and should change together.
  useNoWayBack(isAsked ? undefined : proposalId);
  // Needs both the stage and the policy itself. Until both are there, the refresh button stays on
  // offer and the progress is shown in place of the policy.
  const policy = stage === 'issued' ? purchase?.policy : null;
  // In both cases the stepper stops at its second step and is marked as failed. A failed payment
  // is marked too, but stays at the first: 'issuing' gives 1, 'refunded' gives 1 with failure,
  // 'payment failed' gives 0 with failure, and an issued policy gives 2 and done.
  const hasNoPolicy = stage === 'issuance failed' || stage === 'refunded';

  return (
    <Screen
      footer={
        <CtaBar>
          {policy && (
            <Button
              icon="arrow-right"
              label={t('cfGoMyPolicy')}
              onPress={() => router.replace({ pathname: '/policy/[id]', params: { id: policy.id } })}
            />
          )}
          {stage === 'payment failed' && (
            <Button
              icon="refresh-cw"
              label={t('payTryAgain')}
              onPress={() => router.replace({ pathname: '/checkout', params: { proposalId } })}
            />
          )}
          {!policy && (
            <Button
              variant={stage === 'payment failed' || stage === 'refunded' ? 'secondary' : 'primary'}
              label={t('cfRefresh')}
              loading={refreshing}
              onPress={refresh}
            />
          )}
          <Button
            variant="tertiary"
            label={t('cfGoPolicies')}
            onPress={() => router.replace('/(customer)/(tabs)/policies')}
          />
        </CtaBar>
      }
    >
      <BrandHeader back={isAsked} right={null} />
      <PurchaseHeadline stage={stage} startsAt={policy?.coverage_starts_at ?? purchase?.coverage_starts_at} />
      <Stepper
        steps={[t('cfStepPaid'), t('cfStepIssuing'), t('cfStepIssued')]}
        current={policy ? 2 : stage === 'issuing' || hasNoPolicy ? 1 : 0}
        done={Boolean(policy)}
        failed={hasNoPolicy || stage === 'payment failed'}
      />
      {purchase && policy ? (
        <IssuedPolicy proposalId={proposalId} purchase={purchase} policy={policy} />
      ) : (
        <PurchaseProgress purchase={purchase} payment={payment} stage={stage} />
      )}
      {Boolean(error) && <ErrorCard error={error} fallback={t('cfUnavailable')} />}
    </Screen>
  );
}
