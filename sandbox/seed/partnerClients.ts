export interface ClientSeed {
  /** Ends the ids of the client and of what they bought: "customer-rosine". */
  readonly name: string;
  readonly full_name: string;
  readonly city: string;
  /** Since when the partner serves them. */
  readonly daysAgo: number;
  readonly kyc?: string;
  readonly isBusiness?: true;
  /** Who of a firm's people looks after them; its first unless told. */
  readonly producer?: string;
}

/** People who have no account of their own. Those who have one stand in `APP_CLIENTS`. */
export const AGENT_CLIENTS: readonly ClientSeed[] = [
  { name: 'rosine', full_name: 'Rosine Tchamba', city: 'Douala', daysAgo: 131, kyc: 'APPROVED' },
  { name: 'moussa', full_name: 'Moussa Abdou', city: 'Garoua', daysAgo: 126, kyc: 'APPROVED' },
  { name: 'odile', full_name: 'Odile Ngono', city: 'Yaoundé', daysAgo: 118, kyc: 'SUBMITTED' },
  { name: 'serge', full_name: 'Serge Kamdem', city: 'Bafoussam', daysAgo: 109, kyc: 'APPROVED' },
  { name: 'garage', full_name: 'Garage Njoh et Fils', city: 'Douala', daysAgo: 96, isBusiness: true },
  { name: 'fadimatou', full_name: 'Fadimatou Bello', city: 'Maroua', daysAgo: 64, kyc: 'NOT_STARTED' },
  { name: 'celestin', full_name: 'Célestin Ebongue', city: 'Limbé', daysAgo: 31, kyc: 'NOT_STARTED' },
];

const FIRST_NAMES = [
  'Alice',
  'Bertrand',
  'Carine',
  'Désiré',
  'Élodie',
  'Francis',
  'Gisèle',
  'Hamidou',
  'Irène',
  'Joseph',
  'Katia',
];
const FAMILIES = ['Mbida', 'Nguemo', 'Oumarou', 'Tabi'];
const CITIES = ['Douala', 'Yaoundé', 'Bamenda', 'Kribi', 'Buea'];
const CHECKS = ['APPROVED', 'APPROVED', 'SUBMITTED', 'NOT_STARTED', 'MORE_INFO_REQUIRED'];

/** Forty-four of the broker's forty-five clients; the other one has an account. */
export const BROKER_CLIENTS: readonly ClientSeed[] = FAMILIES.flatMap((family, row) =>
  FIRST_NAMES.map((first, column) => {
    const index = row * FIRST_NAMES.length + column;
    return {
      name: `${first}-${family}`.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase(),
      full_name: `${first} ${family}`,
      city: CITIES[index % CITIES.length] ?? '',
      daysAgo: 130 - index,
      kyc: CHECKS[index % CHECKS.length],
      producer: index % 3 === 0 ? 'user-clerk' : 'user-broker',
    };
  }),
);

/** Customers of the app whom a partner brought. */
export const APP_CLIENTS = [
  { customer: 'customer-aminata', partner: 'tenant-agent', city: 'Douala', daysAgo: 128 },
  { customer: 'customer-paul', partner: 'tenant-broker', city: 'Douala', daysAgo: 2 },
];
