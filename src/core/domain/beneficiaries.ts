import { num } from './num';

export interface BeneficiaryDraft {
  designation: 'PRIMARY' | 'CONTINGENT';
  full_name: string;
  relationship?: string | null;
  date_of_birth?: string | null;
  /** The share in percent, as typed. */
  allocation_pct: string | number;
  /** Set for somebody the server already knows. */
  party_id?: string | null;
  revocable?: boolean | null;
}

export interface BeneficiaryIssue {
  code: 'share' | 'name' | 'none' | 'primaryTotal' | 'contingentTotal';
  /** The row, from 0. */
  index?: number;
  /** Percent. */
  total?: number;
}

const WHOLE = 100_00;

/** Hundredths of a percent: shares such as 28.71, 35.34 and 35.95 only add up to 100 as whole numbers. */
function share({ allocation_pct }: BeneficiaryDraft): number {
  return Math.round((num(String(allocation_pct).replace(',', '.')) ?? Number.NaN) * 100);
}

const isValid = (hundredths: number) => hundredths >= 1 && hundredths <= WHOLE;

/** What keeps a set of beneficiaries from being saved. */
export function validateBeneficiaries(drafts: readonly BeneficiaryDraft[]): BeneficiaryIssue[] {
  const ofRows = drafts.flatMap((draft, index) => {
    const issues: BeneficiaryIssue[] = [];
    if (!isValid(share(draft))) issues.push({ code: 'share', index });
    if (!draft.party_id && !draft.full_name?.trim()) issues.push({ code: 'name', index });
    return issues;
  });

  const totalOf = (designation: BeneficiaryDraft['designation'], code: BeneficiaryIssue['code']) => {
    const shares = drafts.filter((draft) => draft.designation === designation).map(share);
    const total = shares.filter(isValid).reduce((sum, each) => sum + each, 0);
    return shares.length && total !== WHOLE ? [{ code, total: total / 100 }] : [];
  };
  const hasPrimary = drafts.some((draft) => draft.designation === 'PRIMARY');
  return [
    ...ofRows,
    ...(hasPrimary ? totalOf('PRIMARY', 'primaryTotal') : [{ code: 'none' } as const]),
    ...totalOf('CONTINGENT', 'contingentTotal'),
  ];
}

/** The beneficiaries as the server wants them. */
export function beneficiaryPayload(drafts: readonly BeneficiaryDraft[]) {
  return drafts.map((draft) => ({
    designation: draft.designation,
    ...(draft.party_id && { party_id: draft.party_id }),
    full_name: draft.full_name?.trim() || null,
    relationship: draft.relationship || null,
    date_of_birth: draft.date_of_birth || null,
    allocation_pct: share(draft) / 100,
    revocable: draft.revocable ?? true,
  }));
}
