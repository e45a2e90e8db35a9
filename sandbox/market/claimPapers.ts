/*
 * Works out which papers a claim calls for and where each of them stands. The usual papers for the
 * kind of incident come first, then a medical report if injuries were reported, then whatever the
 * insurer's people asked for. The result is not stored: each call matches evidence to papers by
 * key, so callers get the state of that moment.
 */
import type { Text } from '../text';

export const INCIDENT_TYPES = ['COLLISION', 'THEFT', 'FIRE', 'GLASS_DAMAGE', 'FLOOD', 'OTHER'] as const;
export type IncidentType = (typeof INCIDENT_TYPES)[number];

export interface Evidence {
  readonly id: string;
  /** The stored document or the upload that it came as. */
  readonly document_id: string;
  readonly evidence_type: string;
  status: 'PENDING' | 'SUBMITTED' | 'VERIFIED' | 'REJECTED';
  readonly submitted_at: string;
  readonly mime_type: string;
  readonly size_bytes: number;
}

export interface Paper {
  readonly key: string;
  readonly label: Text;
  readonly guidance: Text | null;
  readonly required: boolean;
}

const paper = (key: string, label: Text, guidance: Text, required = true): Paper => ({
  key,
  label,
  guidance,
  required,
});

const POLICE_REPORT = paper(
  'POLICE_REPORT',
  { en: 'Police report', fr: 'Procès-verbal de police' },
  { en: 'Every page, with the stamp readable.', fr: 'Toutes les pages, avec le cachet lisible.' },
);
const MEDICAL_REPORT = paper(
  'MEDICAL_REPORT',
  { en: 'Medical report', fr: 'Certificat médical' },
  { en: 'Signed by the doctor who treated the injured.', fr: 'Signé par le médecin qui a soigné le blessé.' },
);
const REPAIR_ESTIMATE = paper(
  'REPAIR_ESTIMATE',
  { en: 'Repair estimate', fr: 'Devis de réparation' },
  { en: 'From a garage of your choice.', fr: 'Du garage de votre choix.' },
);

/**
 * The estimate for a collision is an optional copy, so it is listed for the customer but does not
 * hold the claim up in weighPapers.
 */
const USUAL: Readonly<Record<IncidentType, readonly Paper[]>> = {
  COLLISION: [POLICE_REPORT, { ...REPAIR_ESTIMATE, required: false }],
  THEFT: [POLICE_REPORT],
  FIRE: [POLICE_REPORT],
  GLASS_DAMAGE: [REPAIR_ESTIMATE],
  FLOOD: [REPAIR_ESTIMATE],
  OTHER: [],
};

interface Needing {
  readonly incident: { readonly incident_type: IncidentType; readonly injuries_reported: boolean };
  /** What the insurer's people asked for beside the usual papers. */
  readonly asked: readonly Paper[];
  readonly evidence: readonly Evidence[];
}

/**
 * PENDING and SUBMITTED are two stages of the check in claims.ts; here both read as UPLOADED.
 */
const STATUSES = { PENDING: 'UPLOADED', SUBMITTED: 'UPLOADED', VERIFIED: 'VERIFIED', REJECTED: 'REJECTED' };

/** What the insurer needs for this claim, each with what became of the latest file sent for it. */
export function papersNeeded({ incident, asked, evidence }: Needing) {
  const injured = incident.injuries_reported ? [MEDICAL_REPORT] : [];
  return [...USUAL[incident.incident_type], ...injured, ...asked].map((each) => {
    // The last match counts, so a new file replaces a refused one: REJECTED followed by VERIFIED
    // gives VERIFIED.
    const sent = evidence.findLast(({ evidence_type }) => evidence_type === each.key);
    return { ...each, status: sent ? STATUSES[sent.status] : 'MISSING' };
  });
}
