import { router, useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { WithdrawalKeys } from '@/core/purchase/withdrawalKeys';
import { isWithdrawalTerminalFailure, withdrawalVocab } from '@/partner/agent/earnings/earnings';
import type { AcceptedWithdrawal } from '@/partner/agent/earnings/requestWithdrawal';
import { WithdrawalAccepted } from '@/partner/agent/earnings/WithdrawalAccepted';
import { WithdrawalForm } from '@/partner/agent/earnings/WithdrawalForm';

export default function AgentWithdrawalScreen() {
  const [order, setOrder] = useState<AcceptedWithdrawal | null>(null);
  // An order that is repeated after a lost answer may have failed since: its own page says so.
  const failed =
    order && isWithdrawalTerminalFailure(withdrawalVocab(order.withdrawal.status)) ? order : null;

  // She may have left the form on a slow line.
  useFocusEffect(
    useCallback(() => {
      if (!failed) return;
      // The server may list it with too little to be known by.
      WithdrawalKeys.forget(failed.orderKey).catch(() => {});
      router.replace({ pathname: '/agent/withdrawals/[id]', params: { id: failed.withdrawal.id } });
    }, [failed]),
  );
  return order && !failed ? <WithdrawalAccepted {...order} /> : <WithdrawalForm onAccepted={setOrder} />;
}
