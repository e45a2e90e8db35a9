import { useState } from 'react';
import type { WithdrawalRecord } from '@/core/api/agent';
import { WithdrawalAccepted } from '@/partner/agent/earnings/WithdrawalAccepted';
import { WithdrawalForm } from '@/partner/agent/earnings/WithdrawalForm';

export default function AgentWithdrawalScreen() {
  const [accepted, setAccepted] = useState<WithdrawalRecord | null>(null);
  return accepted ? (
    <WithdrawalAccepted withdrawal={accepted} />
  ) : (
    <WithdrawalForm onAccepted={setAccepted} />
  );
}
