import { Hono } from 'hono';
import type { Env } from '../http';
import type { User } from '../people';
import { spoken } from '../text';

const REQUIREMENTS = ['NATIONAL_ID', 'PROOF_OF_ADDRESS'];

/** Aminata's file came back to her; the others have not begun. */
function profileOf(user: User) {
  if (user.id !== 'user-aminata') {
    return { status: 'NOT_STARTED', legal_name: user.full_name, identifiers: [], submission: null };
  }
  return {
    status: 'MORE_INFO_REQUIRED',
    legal_name: user.full_name,
    date_of_birth: '1988-05-14',
    national_id_number: '••••••4821',
    city: 'Douala',
    identifiers: [{ type: 'NATIONAL_ID', masked_value: '••••••4821', verified_at: null }],
    submission: {
      status: 'MORE_INFO_REQUIRED',
      kyc_level: 'STANDARD',
      submitted_at: '2026-12-18T09:30:00.000Z',
      expires_at: null,
      documents: [{ id: 'document-id-front', purpose: 'ID_FRONT', scan_status: 'CLEAN' }],
      requirements: REQUIREMENTS.map((requirement_code) => ({
        requirement_code,
        mandatory: true,
        satisfied: requirement_code === 'NATIONAL_ID',
      })),
      missing_requirements: ['PROOF_OF_ADDRESS'],
      remediation_reason: spoken(user, {
        en: 'Add a proof of address of the last three months.',
        fr: 'Ajoutez un justificatif de domicile de moins de trois mois.',
      }),
      notes: null,
    },
  };
}

export const kycArea = new Hono<Env>().get('/mobile/kyc/profile', (c) =>
  c.json({ data: profileOf(c.var.user) }),
);
