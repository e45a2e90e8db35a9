/*
 * Lists the sales leads of two partners as constant data, with the contacts already made. Each
 * entry takes its partner and assignee from a shared pair, except the unassigned one, which writes
 * both fields out. Ages are relative, so the list holds no fixed dates. The entries are grouped by
 * owner and not sorted by age as a whole, so a reader that needs them by date must sort them.
 */
import type { Activity, Lead } from '../market/leads';

/**
 * Borrows its fields from Lead, so a renamed field or a changed type there shows up here when
 * compiling. The optional fields are not tied to the status: the type accepts a LOST lead without
 * a lost_reason, although both lost entries below give one.
 */
type LeadSeed = Pick<
  Lead,
  'partner_id' | 'assigned_user_id' | 'full_name' | 'phone_e164' | 'city' | 'product_interest' | 'status'
> &
  Partial<Pick<Lead, 'lost_reason' | 'notes' | 'converted_customer_id'>> & {
    readonly name: string;
    /**
     * Fractions are allowed: 0.2 is a little under five hours.
     */
    readonly daysAgo: number;
    /**
     * Each ago below is smaller than the daysAgo of its lead, so no contact comes before the lead
     * itself. Keep it so when adding one: a lead of 17 has contacts at 4 and 9.
     */
    readonly activities?: readonly (Pick<Activity, 'entry_type' | 'body'> & { readonly ago: number })[];
  };

const ESTELLE = { partner_id: 'tenant-agent', assigned_user_id: 'user-agent' };
/**
 * Shares its partner with the pair below but not its user, so the two divide one firm's leads
 * between them.
 */
const DIDIER = { partner_id: 'tenant-broker', assigned_user_id: 'user-broker' };
const GRACE = { partner_id: 'tenant-broker', assigned_user_id: 'user-clerk' };

/**
 * The agent's six leads each have a different status. The converted one points to
 * customer-celestin, an id that must match the client named celestin in the partner's client list.
 * Its ages follow on from each other: lead at 40 days, client at 31, first sale at 19.
 */
export const LEADS: readonly LeadSeed[] = [
  {
    ...ESTELLE,
    name: 'josiane',
    full_name: 'Josiane Mvondo',
    phone_e164: '+237699400019',
    city: 'Douala',
    product_interest: 'MOTOR',
    status: 'NEW',
    daysAgo: 0.2,
    notes: 'Tient un étal de pagnes au marché Mboppi. Rappeler après 16 h.',
  },
  {
    ...ESTELLE,
    name: 'blaise',
    full_name: 'Blaise Fokou',
    phone_e164: '+237699400029',
    city: 'Douala',
    product_interest: 'HEALTH',
    status: 'CONTACTED',
    daysAgo: 3,
    activities: [{ entry_type: 'CALL', body: 'Intéressé pour sa femme et ses trois enfants.', ago: 2 }],
  },
  {
    ...ESTELLE,
    name: 'aissatou',
    full_name: 'Aïssatou Hayatou',
    phone_e164: '+237699400039',
    city: 'Garoua',
    product_interest: 'HOME',
    status: 'QUALIFIED',
    daysAgo: 8,
  },
  {
    ...ESTELLE,
    name: 'menuiserie',
    full_name: 'Menuiserie du Wouri',
    phone_e164: '+237699400049',
    city: 'Douala',
    product_interest: 'BUSINESS',
    status: 'NEGOTIATION',
    daysAgo: 17,
    activities: [
      { entry_type: 'CALL', body: 'Demande une franchise plus basse.', ago: 4 },
      { entry_type: 'MEETING', body: "Visite de l'atelier, stock estimé à 15 millions.", ago: 9 },
    ],
  },
  {
    ...ESTELLE,
    name: 'parfait',
    full_name: 'Parfait Ondoa',
    phone_e164: '+237699400059',
    city: 'Yaoundé',
    product_interest: 'TRAVEL',
    status: 'LOST',
    daysAgo: 26,
    lost_reason: 'Voyage annulé',
  },
  {
    ...ESTELLE,
    name: 'celestin',
    full_name: 'Célestin Ebongue',
    phone_e164: '+237699200079',
    city: 'Limbé',
    product_interest: 'HOME',
    status: 'CONVERTED',
    daysAgo: 40,
    converted_customer_id: 'customer-celestin',
  },
  {
    ...DIDIER,
    name: 'transports',
    full_name: 'Transports Manyu',
    phone_e164: '+237699400119',
    city: 'Buea',
    product_interest: 'MOTOR',
    status: 'QUALIFIED',
    daysAgo: 5,
    activities: [{ entry_type: 'CALL', body: 'Six camions, échéance en mars.', ago: 4 }],
  },
  {
    ...GRACE,
    name: 'clinique',
    full_name: 'Clinique des Palmiers',
    phone_e164: '+237699400129',
    city: 'Kribi',
    product_interest: 'HEALTH',
    status: 'CONTACTED',
    daysAgo: 11,
  },
  {
    partner_id: 'tenant-broker',
    assigned_user_id: null,
    name: 'nathalie',
    full_name: 'Nathalie Bikoï',
    phone_e164: '+237699400139',
    city: 'Douala',
    product_interest: 'LIFE',
    status: 'NEW',
    daysAgo: 1,
  },
  {
    ...DIDIER,
    name: 'hotel',
    full_name: 'Hôtel Sanaga',
    phone_e164: '+237699400149',
    city: 'Edéa',
    product_interest: 'BUSINESS',
    status: 'LOST',
    daysAgo: 33,
    lost_reason: 'Reste chez son assureur',
  },
];
