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
/** The number of the latest change of each kind. */
const latest = new Map<RecordKind, number>();

const listed = (kinds: RecordKinds) => (typeof kinds === 'string' ? [kinds] : kinds);

/** Also a change whose answer was lost may have been made. */
export function noteChange(kinds: RecordKinds): void {
  count += 1;
  for (const kind of listed(kinds)) latest.set(kind, count);
}

/** Grows with every change of records of these kinds. */
export function latestChange(kinds: RecordKinds): number {
  return Math.max(0, ...listed(kinds).map((kind) => latest.get(kind) ?? 0));
}
