import { useState } from 'react';
import type { WithdrawalRecord } from '@/core/api/agent';
import { WithdrawalAccepted } from '@/partner/agent/WithdrawalAccepted';
import { WithdrawalForm } from '@/partner/agent/WithdrawalForm';

export default function AgentWithdrawalScreen() {
  const [accepted, setAccepted] = useState<WithdrawalRecord | null>(null);
  return accepted ? (
    <WithdrawalAccepted withdrawal={accepted} />
  ) : (
    <WithdrawalForm onAccepted={setAccepted} />
  );
}
