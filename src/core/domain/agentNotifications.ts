interface AgentNotificationSection {
  readonly id: string;
  /** Its rows are switched together. */
  readonly shared?: boolean;
  /** `key` names the preference that the row's switch sets; without one there is nothing to switch yet. */
  readonly rows: readonly { readonly id: string; readonly key?: string }[];
}

/** What an agent may switch on and off, in the order shown. */
export const AGENT_NOTIF_SECTIONS: readonly AgentNotificationSection[] = [
  {
    id: 'channels',
    rows: [
      { id: 'push', key: 'push' },
      { id: 'sms', key: 'sms' },
      { id: 'email', key: 'email' },
      { id: 'whatsapp' },
    ],
  },
  {
    id: 'sales',
    rows: [
      { id: 'newLead' },
      { id: 'quoteUpdates' },
      { id: 'policyIssued' },
      { id: 'renewalReminders', key: 'renewals' },
      { id: 'policyCancellation' },
    ],
  },
  {
    id: 'claims',
    shared: true,
    rows: [
      { id: 'claimSubmitted', key: 'claims' },
      { id: 'claimStatus', key: 'claims' },
      { id: 'claimInfo', key: 'claims' },
      { id: 'claimDecision', key: 'claims' },
    ],
  },
  {
    id: 'earnings',
    shared: true,
    rows: [
      { id: 'commissionAccrued', key: 'payments' },
      { id: 'commissionAvailable', key: 'payments' },
      { id: 'commissionPaid', key: 'payments' },
      { id: 'withdrawalUpdates', key: 'payments' },
    ],
  },
];

/** Security alerts that nobody can switch off. */
export const AGENT_NOTIF_REQUIRED = ['newLogin', 'passwordChanged', 'newDevice', 'suspicious'] as const;
