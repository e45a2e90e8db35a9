import { useLanguage } from '@/i18n/language';

/** What a screen can show and a write can change. */
export type RecordKind =
  | 'assets'
  | 'beneficiaries'
  | 'claims'
  | 'clients'
  | 'commissions'
  | 'comparisons'
  | 'deliveries'
  | 'devices'
  | 'documents'
  | 'identity'
  | 'issuance'
  | 'leads'
  | 'notifications'
  | 'offlineRecords'
  | 'payments'
  | 'policies'
  | 'preferences'
  | 'privacyRequests'
  | 'products'
  | 'profile'
  | 'proposals'
  | 'publications'
  | 'quoteRequests'
  | 'quotes'
  | 'referrals'
  | 'sales'
  | 'serviceRequests'
  | 'staff'
  | 'supportCases'
  | 'withdrawals';

export type RecordKinds = RecordKind | readonly RecordKind[];

let count = 0;
/** Numbers what happens: the later it is, the larger its number. */
export const nextMoment = (): number => ++count;

/** When records of each kind last changed. */
const latest = new Map<RecordKind, number>();
const listeners = new Set<(begun: number) => void>();

const listed = (kinds: RecordKinds) => (typeof kinds === 'string' ? [kinds] : kinds);

/** Since then the server words all records in another language. */
let spokenSince = 0;
useLanguage.subscribe(({ language }, before) => {
  if (language !== before.language) spokenSince = nextMoment();
});

/** Also a change whose answer was lost may have been made. `begun` is the moment when it was sent. */
export function noteChange(kinds: RecordKinds, begun = nextMoment()): void {
  const now = nextMoment();
  for (const kind of listed(kinds)) latest.set(kind, now);
  for (const listener of listeners) listener(begun);
}

/** When records of these kinds last changed. */
export function latestChange(kinds: RecordKinds): number {
  return Math.max(spokenSince, ...listed(kinds).map((kind) => latest.get(kind) ?? 0));
}

/** Tells of each change when it was sent. */
export function onChange(listener: (begun: number) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
