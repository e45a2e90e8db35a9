import { router } from 'expo-router';
import { useState } from 'react';
import { isWithdrawalTerminalFailure, withdrawalVocab } from '@/partner/agent/earnings/earnings';
import type { AcceptedWithdrawal } from '@/partner/agent/earnings/requestWithdrawal';
import { WithdrawalAccepted } from '@/partner/agent/earnings/WithdrawalAccepted';
import { WithdrawalForm } from '@/partner/agent/earnings/WithdrawalForm';

export default function AgentWithdrawalScreen() {
  const [accepted, setAccepted] = useState<AcceptedWithdrawal | null>(null);

  const show = (order: AcceptedWithdrawal) => {
    const { id, status } = order.withdrawal;
    // An order that is repeated after a lost answer may have failed since: its own page says so.
    if (isWithdrawalTerminalFailure(withdrawalVocab(status)))
      router.replace({ pathname: '/agent/withdrawals/[id]', params: { id } });
    else setAccepted(order);
  };
  return accepted ? <WithdrawalAccepted {...accepted} /> : <WithdrawalForm onAccepted={show} />;
}
