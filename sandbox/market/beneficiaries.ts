/*
 * Keeps every version of a policy's beneficiaries, newest first, and replaces the set in force as
 * a whole. A replacement passes three checks in turn: the policy's line, irrevocable
 * beneficiaries, then the shares. Nothing is stored until all have passed, so a refusal leaves the
 * versions as they were.
 */
import { type Box, slice } from '../box';
import { Refusal } from '../http';
import { text } from '../text';
import type { Policy } from './policies';

/** Only these lines pay somebody else than the insured. */
const LINES = ['LIFE', 'ACCIDENT'];
/**
 * 100% in hundredths of a percent: 33.33, 33.33 and 33.34 count as 3333 + 3333 + 3334 = 10,000.
 */
const WHOLE = 10_000;

export interface Beneficiary {
  readonly id: string;
  readonly designation: 'PRIMARY' | 'CONTINGENT';
  readonly full_name: string | null;
  readonly relationship: string | null;
  readonly date_of_birth: string | null;
  readonly allocation_pct: number;
  readonly party_id: string | null;
  readonly revocable: boolean;
}

export interface BeneficiarySet {
  readonly set_version: number;
  readonly effective_from: string;
  readonly reason: string;
  readonly designations: readonly Beneficiary[];
}

const sets = slice<Record<string, BeneficiarySet[]>>('beneficiaries', () => ({}));

/** All versions, the one in force first. */
export function versionsOf(box: Box, policy: Policy): readonly BeneficiarySet[] {
  if (!LINES.includes(policy.line_code))
    throw new Refusal(
      404,
      'NOT_FOUND',
      text('This policy has no beneficiaries.', "Ce contrat n'a pas de bénéficiaires."),
    );
  return sets(box)[policy.id] ?? [];
}

export type Designation = Omit<Beneficiary, 'id'>;

export function replaceBeneficiaries(
  box: Box,
  policy: Policy,
  designations: readonly Designation[],
  reason: string,
): readonly Beneficiary[] {
  const versions = versionsOf(box, policy);
  // Only the set in force counts; an irrevocable entry in an older version blocks nothing.
  if (versions[0]?.designations.some(({ revocable }) => !revocable)) {
    throw new Refusal(
      409,
      'IRREVOCABLE',
      text(
        'An irrevocable beneficiary must agree first.',
        "Un bénéficiaire irrévocable doit d'abord donner son accord.",
      ),
    );
  }
  const total = (kind: Beneficiary['designation']) => {
    const shares = designations.filter(({ designation }) => designation === kind);
    // Rounding each share keeps floating-point remainders out of the exact comparison: 1.1 * 100
    // is 110.00000000000001.
    return shares.reduce((sum, { allocation_pct }) => sum + Math.round(allocation_pct * 100), 0);
  };
  // Primary shares are required, while contingent ones may be left out, giving 0, or must make a
  // whole of their own.
  if (total('PRIMARY') !== WHOLE || ![0, WHOLE].includes(total('CONTINGENT'))) {
    throw new Refusal(
      422,
      'ALLOCATION_INVALID',
      text('The shares must add up to 100%.', 'Les parts doivent totaliser 100 %.'),
      {
        beneficiaries: [text('The shares must add up to 100%.', 'Les parts doivent totaliser 100 %.')],
      },
    );
  }
  const set: BeneficiarySet = {
    set_version: versions.length + 1,
    effective_from: box.time(),
    reason,
    designations: designations.map((each) => ({ ...each, id: box.id('beneficiary') })),
  };
  // The new set goes first because versions[0] is read as the one in force.
  sets(box)[policy.id] = [set, ...versions];
  return set.designations;
}
