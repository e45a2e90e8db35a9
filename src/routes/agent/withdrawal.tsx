import { useState } from 'react';
import type { AcceptedWithdrawal } from '@/partner/agent/earnings/requestWithdrawal';
import { WithdrawalAccepted } from '@/partner/agent/earnings/WithdrawalAccepted';
import { WithdrawalForm } from '@/partner/agent/earnings/WithdrawalForm';

export default function AgentWithdrawalScreen() {
  const [accepted, setAccepted] = useState<AcceptedWithdrawal | null>(null);
  return accepted ? <WithdrawalAccepted {...accepted} /> : <WithdrawalForm onAccepted={setAccepted} />;
}
