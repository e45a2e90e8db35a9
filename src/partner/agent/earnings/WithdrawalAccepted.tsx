/*
 * Confirms a withdrawal that has been accepted: its amount, status and facts, and the ways on from
 * here. Once the screen has focus it also forgets the stored key of the order, which has done its
 * work by then.
 */
import { router, useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { WithdrawalKeys } from '@/core/purchase/withdrawalKeys';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentButton } from '@/runtime/portal/AgentButton';
import { AgentShell } from '@/runtime/portal/AgentShell';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { agentColors, agentType, colors } from '@/ui/theme';
import { WithdrawalChip } from './CommissionChip';
import { EarningsHero } from './EarningsHero';
import type { AcceptedWithdrawal } from './requestWithdrawal';
import { WithdrawalFacts } from './WithdrawalFacts';
import { withdrawalReference } from './withdrawals';

export function WithdrawalAccepted({ withdrawal, orderKey }: AcceptedWithdrawal) {
  const { t } = useTranslation();
  // The callback is memoized on orderKey because useFocusEffect runs again whenever it gets a new
  // function while the screen has focus; an inline one would repeat the removal on each render.
  useFocusEffect(
    useCallback(() => {
      // A failed removal is ignored: the withdrawal stands, and there is nothing for her to do
      // about it.
      WithdrawalKeys.forget(orderKey).catch(() => {});
    }, [orderKey]),
  );

  const { id, amount_minor, status } = withdrawal;
  const body = t('ernWdSubmittedBody', { ref: withdrawalReference(withdrawal) });
  // The details replace this screen, so going back from them does not lead to the confirmation
  // again; the other button returns to the wallet.
  return (
    <AgentShell
      hideNav
      variant="drilldown"
      title={t('ernWdSubmitted')}
      footer={
        <>
          <AgentButton
            label={t('ernWdView')}
            onPress={() => router.replace({ pathname: '/agent/withdrawals/[id]', params: { id } })}
          />
          <AgentButton
            variant="secondary"
            label={t('ernWdBack')}
            onPress={() => router.dismissTo('/agent/wallet')}
          />
        </>
      }
    >
      <EarningsHero title={t('ernWdSubmitted')} amount={fcfa(amount_minor)}>
        <Icon name="circle-check" size={32} color={agentColors.success} />
        <WithdrawalChip status={status} />
      </EarningsHero>
      <WithdrawalFacts withdrawal={withdrawal} />
      <Text color={colors.neutral600} style={agentType.body}>
        {`${body} ${t('wdNoFeeNotice')}`}
      </Text>
    </AgentShell>
  );
}
