/*
 * Shows how progress, summaries, consent, errors and further pages look along the way to a policy.
 * Translated step names feed several Steppers, which differ in position and in the failed and done
 * flags. One piece of state drives the first consent row; the remaining samples are fixed and
 * their handlers do nothing.
 */
import { useState } from 'react';
import { QuoteSteps } from '@/features/purchase/QuoteSteps';
import { useTranslation } from '@/i18n/useTranslation';
import { Stepper } from '@/ui/brand/Stepper';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { LoadMore } from '@/ui/data/LoadMore';
import { Card } from '@/ui/kit/Card';
import { ConsentRow } from '@/ui/kit/ConsentRow';
import { InfoRow } from '@/ui/kit/InfoRow';
import { Rule } from '@/ui/kit/Rule';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { Sample, Samples } from '../Samples';

/** What the screens between a question and a policy have in common. */
export function Progress() {
  const { t } = useTranslation();
  // Belongs to the first consent row alone. The second is fixed as checked and disabled, so it
  // keeps its look whatever the first one does.
  const [agreed, setAgreed] = useState(false);
  // Three names, used by three Steppers. Taken as an array index, 1 is the issuing step and 2 the
  // last one, which is why the finished sample pairs 2 with done.
  const steps = [t('cfStepPaid'), t('cfStepIssuing'), t('cfStepIssued')];
  // Five names, one above the four that the sample's title mentions. Cutting the list to four or
  // fewer would leave that case undrawn.
  const many = [t('catMotor'), t('catHealth'), t('catTravel'), t('catHome'), t('catLife')];
  // Fills the handlers of the disabled consent row, the error card and the three LoadMore samples.
  // Among those, the middle one gets an empty object as its error: it has no message to read, yet
  // is truthy.
  const noop = () => {};
  return (
    <Samples title="Progress">
      <Sample name="a quote">
        <QuoteSteps current={1} />
      </Sample>
      <Sample name="under way, failed, done">
        <Stepper steps={steps} current={1} />
        <Stepper steps={steps} current={1} failed />
        <Stepper steps={steps} current={2} done />
      </Sample>
      <Sample name="more than four steps">
        <Stepper steps={many} current={2} />
        <Stepper steps={many} current={2} failed />
      </Sample>
      <Sample name="a summary">
        <Card>
          <InfoRow label={t('fullName')} value="Étienne Mbarga-Ndongo wa Bassong" />
          <Rule />
          <InfoRow
            label={t('filterStatus')}
            value={<StatusChip label={t('policyStatus_ACTIVE')} tone="success" />}
          />
          <Rule />
          <InfoRow label={t('cmpTotal')} value="48 250 FCFA" strong />
        </Card>
      </Sample>
      <Sample name="consent">
        <ConsentRow
          checked={agreed}
          onPress={() => setAgreed(!agreed)}
          label={t('mdOtherHint')}
          trailing={<Text type="label"> {t('next')}</Text>}
        />
        <ConsentRow checked disabled onPress={noop} label={t('mdOptional')} />
      </Sample>
      <Sample name="errors and further pages">
        <ErrorCard error={new Error(t('loadMoreFailed'))} onRetry={noop} />
        <LoadMore hasMore loading={false} onPress={noop} />
        <LoadMore hasMore loading={false} error={{}} onPress={noop} />
        <LoadMore hasMore loading onPress={noop} />
      </Sample>
    </Samples>
  );
}
