import { type Box, slice } from '../box';
import { policyById } from './policies';

const DAY_MS = 86_400_000;

export interface Claim {
  readonly id: string;
  readonly claim_number: string;
  readonly customer_id: string;
  readonly policy_id: string;
  status: string;
  readonly incident_type: string;
  readonly incident_at: string;
  readonly incident_location: string;
  readonly description: string;
  readonly created_at: string;
  readonly estimated_loss_minor: number;
  approved_amount_minor: number | null;
}

export const claims = slice<Claim[]>('claims', () => []);

const AMINATA_CLAIMS = [
  {
    name: 'bumper',
    policy: 'corolla',
    status: 'EVIDENCE_PENDING',
    daysAgo: 4,
    type: 'COLLISION',
    place: 'Carrefour Ndokoti, Douala',
    description: 'Pare-chocs arrière enfoncé au feu rouge.',
    francs: 240_000,
  },
  {
    name: 'windscreen',
    policy: 'rav4',
    status: 'ASSESSMENT',
    daysAgo: 12,
    type: 'GLASS',
    place: 'Route d’Édéa',
    description: 'Pare-brise fendu par un gravier.',
    francs: 160_000,
  },
  {
    name: 'clinic',
    policy: 'family',
    status: 'DECLINED',
    daysAgo: 40,
    type: 'MEDICAL',
    place: 'Bonapriso, Douala',
    description: 'Soins dentaires hors réseau.',
    francs: 75_000,
  },
  {
    name: 'water',
    policy: 'villa',
    status: 'PAID',
    daysAgo: 70,
    type: 'WATER_DAMAGE',
    place: 'Bonamoussadi, Douala',
    description: 'Fuite d’eau dans la cuisine.',
    francs: 210_000,
    approved: 185_000,
  },
] as const;

export function seedClaims(box: Box, customer_id: string): void {
  for (const [index, { name, policy, daysAgo, francs, ...claim }] of AMINATA_CLAIMS.entries()) {
    const at = box.time(-daysAgo * DAY_MS);
    claims(box).push({
      id: `claim-${name}`,
      claim_number: `SIN-${at.slice(0, 4)}-${String(118 - index * 9).padStart(5, '0')}`,
      customer_id,
      policy_id: policyById(box, `policy-${policy}`).id,
      status: claim.status,
      incident_type: claim.type,
      incident_at: at,
      incident_location: claim.place,
      description: claim.description,
      created_at: at,
      estimated_loss_minor: francs * 100,
      approved_amount_minor: 'approved' in claim ? claim.approved * 100 : null,
    });
  }
}
