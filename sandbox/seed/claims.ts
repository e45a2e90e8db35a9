/*
 * Holds two fixed tables of claims as plain data; no function works on them here. Each entry ties
 * a claim to a policy by a short name and gives its state, its age, the incident and the amount.
 * The age is relative, so an entry does not go stale as the calendar moves on. Both imports are
 * types only and vanish at run time; they let the compiler reject a status or an incident type
 * that is not allowed.
 */
import type { ClaimStatus } from '@/core/domain/claims';
import type { IncidentType } from '../market/claimPapers';

export interface ClaimStory {
  /** Ends its id: "claim-bumper". */
  readonly name: string;
  /**
   * Not unique: four claims of the first list name 'corolla'. It is a plain string, so the
   * compiler does not notice a name that matches no policy.
   */
  readonly policy: string;
  /**
   * The thirteen entries of the first list have thirteen different statuses, so changing one there
   * leaves its old state without an example. The two entries with EVIDENCE_PENDING are also the
   * only ones that fill in asked.
   */
  readonly status: ClaimStatus;
  /**
   * May be a fraction: 0.2 is 4.8 hours. Both lists are kept in falling order of this number by
   * hand, so a new entry has to be placed between the right neighbours.
   */
  readonly daysAgo: number;
  /**
   * The lists use six values between them, the same six that incident_type offers in the
   * claim_fnol form.
   */
  readonly type: IncidentType;
  readonly place: string;
  readonly description: string;
  /**
   * Whole francs: the underscore in 190_000 only separates digits.
   */
  readonly francs: number;
  /** What the insurer's people asked for. */
  readonly asked?: string;
  /**
   * Only the 'till' claim sets this. Elsewhere the key is absent, not an empty list, so a reader
   * has to cope with undefined.
   */
  readonly allowed_actions?: readonly string[];
}

/** One claim in every state, the oldest first. They stay there until somebody does something. */
export const AMINATA_CLAIMS: readonly ClaimStory[] = [
  {
    name: 'mirror',
    policy: 'corolla',
    status: 'CLOSED',
    daysAgo: 130,
    type: 'GLASS_DAMAGE',
    place: 'Akwa, Douala',
    description: 'Rétroviseur arraché au stationnement.',
    francs: 190_000,
  },
  {
    name: 'water',
    policy: 'villa',
    status: 'PAID',
    daysAgo: 70,
    type: 'FLOOD',
    place: 'Bonamoussadi, Douala',
    description: "Fuite d'eau dans la cuisine.",
    francs: 210_000,
  },
  {
    name: 'fever',
    policy: 'family',
    status: 'DISPUTED',
    daysAgo: 60,
    type: 'OTHER',
    place: 'Deïdo, Douala',
    description: 'Hospitalisation de deux nuits pour paludisme.',
    francs: 140_000,
  },
  {
    name: 'stove',
    policy: 'villa',
    status: 'PAYMENT_PENDING',
    daysAgo: 50,
    type: 'FIRE',
    place: 'Bonamoussadi, Douala',
    description: 'Départ de feu sur la gazinière.',
    francs: 320_000,
  },
  {
    name: 'clinic',
    policy: 'family',
    status: 'DECLINED',
    daysAgo: 40,
    type: 'OTHER',
    place: 'Bonapriso, Douala',
    description: 'Soins dentaires hors réseau.',
    francs: 75_000,
  },
  {
    name: 'till',
    policy: 'shop',
    status: 'PARTIALLY_APPROVED',
    daysAgo: 35,
    type: 'THEFT',
    place: 'Marché Mboppi, Douala',
    description: 'Caisse et téléphones volés pendant la nuit.',
    francs: 850_000,
    allowed_actions: ['decide_settlement'],
  },
  {
    name: 'radiator',
    policy: 'corolla',
    status: 'APPROVED',
    daysAgo: 28,
    type: 'COLLISION',
    place: 'Carrefour Ndokoti, Douala',
    description: "Choc à l'avant, radiateur percé.",
    francs: 430_000,
  },
  {
    name: 'door',
    policy: 'rav4',
    status: 'CARRIER_REVIEW',
    daysAgo: 20,
    type: 'COLLISION',
    place: 'Bastos, Yaoundé',
    description: 'Portière enfoncée par une moto.',
    francs: 280_000,
  },
  {
    name: 'windscreen',
    policy: 'rav4',
    status: 'ASSESSMENT',
    daysAgo: 12,
    type: 'GLASS_DAMAGE',
    place: "Route d'Édéa",
    description: 'Pare-brise fendu par un gravier.',
    francs: 160_000,
  },
  {
    name: 'bumper',
    policy: 'corolla',
    status: 'EVIDENCE_PENDING',
    daysAgo: 4,
    type: 'COLLISION',
    place: 'Carrefour Ndokoti, Douala',
    description: 'Pare-chocs arrière enfoncé au feu rouge.',
    francs: 240_000,
    asked: "Photo de la plaque de l'autre véhicule",
  },
  {
    name: 'roof',
    policy: 'villa',
    status: 'ACKNOWLEDGED',
    daysAgo: 2,
    type: 'OTHER',
    place: 'Bonamoussadi, Douala',
    description: 'Tôles emportées par le vent.',
    francs: 380_000,
  },
  {
    name: 'lock',
    policy: 'shop',
    status: 'SUBMITTED',
    daysAgo: 1,
    type: 'THEFT',
    place: 'Marché Mboppi, Douala',
    description: 'Serrure forcée, marchandises emportées.',
    francs: 460_000,
  },
  {
    name: 'scratch',
    policy: 'corolla',
    status: 'DRAFT',
    daysAgo: 0.2,
    type: 'COLLISION',
    place: 'Bonanjo, Douala',
    description: 'Aile rayée dans un parking.',
    francs: 90_000,
  },
];

/** What happened to clients of the broker. */
export const BROKER_CLAIMS: readonly ClaimStory[] = [
  {
    name: 'headlight',
    policy: 'alice-mbida-motor',
    status: 'PAID',
    daysAgo: 45,
    type: 'COLLISION',
    place: 'Carrefour Emia, Yaoundé',
    description: 'Phare et aile avant cassés par un taxi.',
    francs: 310_000,
  },
  {
    name: 'storm',
    policy: 'carine-mbida-home',
    status: 'EVIDENCE_PENDING',
    daysAgo: 6,
    type: 'FLOOD',
    place: 'Odza, Yaoundé',
    description: 'Eau de pluie dans le salon, meubles abîmés.',
    francs: 270_000,
    asked: 'Photos des meubles',
  },
];
