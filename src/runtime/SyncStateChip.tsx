/*
 * Reduces a queued offline operation to one state and draws that state as a coloured chip. The
 * table of looks is the source of the state type, so a row added there adds a state with its text
 * and tone.
 */
import type { StatusTone } from '@/core/domain/tones';
import type { OfflineOperation } from '@/core/offlineQueue';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { StatusChip } from '@/ui/kit/StatusChip';

export type SyncState = keyof typeof LOOKS;

const LOOKS = {
  SAVED_LOCALLY: { text: 'syncSavedLocally', tone: 'neutral' },
  WAITING: { text: 'syncWaiting', tone: 'info' },
  SYNCING: { text: 'syncSyncing', tone: 'info' },
  SYNCED: { text: 'syncSynced', tone: 'success' },
  CONFLICT: { text: 'syncConflict', tone: 'warning' },
  FAILED: { text: 'syncFailedAction', tone: 'danger' },
} as const satisfies Record<string, { text: CopyKey; tone: StatusTone }>;

/** How far something made offline has come; what no longer waits has arrived. */
export function syncStateOf(operation?: OfflineOperation | null, syncing = false): SyncState {
  if (!operation) return 'SYNCED';
  // Tested before syncing, so a failure or conflict stays visible even when the caller says that a
  // sync is running.
  if (operation.state === 'FAILED' || operation.state === 'CONFLICT') return operation.state;
  if (operation.state === 'SYNCING' || syncing) return 'SYNCING';
  // A draft is only kept on the phone, while any other kind is waiting to be sent.
  return operation.kind === 'DRAFT' ? 'SAVED_LOCALLY' : 'WAITING';
}

export function SyncStateChip({ state }: { state: SyncState }) {
  const { t } = useTranslation();
  const { text, tone } = LOOKS[state];
  return <StatusChip label={t(text)} tone={tone} />;
}
