/*
 * Frames a renewal step with header, step indicator and optional footer bar, and decides from
 * policyState what stands in the body: a loading state, a card for a missing policy, or the step's
 * own content. The content is a function that takes the policy, so it runs only once the policy is
 * there. The missing card offers another load through loadPolicy, or the list of policies, which
 * replaces this screen in the history.
 */
import { router } from 'expo-router';
import type { ReactNode } from 'react';
import type { PolicyRecord } from '@/core/api/policies';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { LoadingState } from '@/ui/data/LoadingState';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { RenewalSteps } from './RenewalSteps';
import type { Renewal } from './useRenewal';

interface Props {
  renewal: Renewal;
  title: string;
  subtitle: string;
  /** From 0. */
  step: number;
  /** The main buttons, once there is a policy. */
  footer?: ReactNode;
  children: (policy: PolicyRecord) => ReactNode;
}

/** What the four screens of a renewal have in common. */
export function RenewalScreen({ renewal, title, subtitle, step, footer, children }: Props) {
  const { t } = useTranslation();
  const { policy, policyState, loadPolicy } = renewal;
  // Both parts are needed: the null check lets the policy be passed on as a PolicyRecord, and this
  // one flag holds back footer and content alike.
  const isReady = policyState === 'ready' && policy !== null;
  return (
    <Screen footer={isReady && footer ? <CtaBar>{footer}</CtaBar> : undefined}>
      <BrandHeader title={title} subtitle={subtitle} right={null} />
      <RenewalSteps current={step} />
      {policyState === 'loading' && <LoadingState label={t('renewLoadingPolicy')} />}
      {policyState === 'missing' && (
        <Card>
          <Text type="cardTitle" role="alert">
            {t('renewMissing')}
          </Text>
          <Text>{t('renewMissingBody')}</Text>
          <Button variant="secondary" label={t('retry')} onPress={() => void loadPolicy()} />
          <Button
            variant="tertiary"
            label={t('renewGoPolicies')}
            onPress={() => router.replace('/(customer)/(tabs)/policies')}
          />
        </Card>
      )}
      {isReady && children(policy)}
    </Screen>
  );
}
