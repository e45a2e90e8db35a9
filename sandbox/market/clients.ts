/*
 * Keeps the list of customers whom partners brought, and is where a partner's customer is looked
 * up, registered or seeded. The list is one slice of the box, shared by every partner; clientsOf
 * narrows it by partner_id, and clientOf searches only that narrowed list, so another partner's
 * client is not found by id. registerClient looks a person up by phone number before it adds
 * anyone, which keeps one number from being registered twice. seedClients pushes its records
 * straight into the list, without that check.
 */
import { type Box, slice } from '../box';
import { byId, Refusal } from '../http';
import { customerById, userByPhone } from '../people';
import { placeOf } from '../seed/geography';
import { AGENT_CLIENTS, APP_CLIENTS, BROKER_CLIENTS, type ClientSeed } from '../seed/partnerClients';

const DAY_MS = 86_400_000;

/** A customer whom a partner brought. The partner keeps them for good. */
export interface Client {
  /** The customer's own id: their policies and claims carry it too. */
  readonly id: string;
  /**
   * Derived from id by partyOf when the client is registered, so the two share their ending.
   */
  readonly party_id: string;
  full_name: string;
  readonly phone_e164: string;
  city: string;
  kyc_status: string | null;
  readonly customer_type: 'INDIVIDUAL' | 'BUSINESS';
  /** The partner's workspace. */
  readonly partner_id: string;
  readonly producer_user_id: string;
  readonly created_at: string;
}

export const clients = slice<Client[]>('clients', () => []);

/**
 * The array is new, but the clients in it are the stored objects: a change to one of them is a
 * change to the box.
 */
export const clientsOf = (box: Box, partnerId: string): Client[] =>
  clients(box).filter(({ partner_id }) => partner_id === partnerId);

export const clientOf = (box: Box, partnerId: string, id: string): Client =>
  byId(clientsOf(box, partnerId), id, 'Client');

/**
 * Swaps the prefix and keeps the rest: customer-rose becomes party-rose. An id without the word
 * customer comes back as it was.
 */
export const partyOf = (customerId: string) => customerId.replace('customer', 'party');

export const clientByPhone = (box: Box, phone: string): Client | undefined =>
  clients(box).find(({ phone_e164 }) => phone_e164 === phone);

/** Also of customers who came without a partner. */
export const customerName = (box: Box, id: string): string | null =>
  (clients(box).find((client) => client.id === id) ?? customerById(box, id))?.full_name ?? null;

type NewClient = Pick<Client, 'full_name' | 'phone_e164' | 'city' | 'partner_id' | 'producer_user_id'> &
  Partial<Pick<Client, 'customer_type'>>;

/** The same person again is the same client, so that a registration may arrive twice. */
export function registerClient(box: Box, person: NewClient): Client {
  // The search covers the clients of all partners. The same partner gets the stored record back,
  // even if the name or city given now is different; any other partner is refused with 409.
  const known = clientByPhone(box, person.phone_e164);
  if (known?.partner_id === person.partner_id) return known;
  if (known) {
    throw new Refusal(409, 'CLIENT_OF_ANOTHER_PARTNER', {
      en: 'This customer is already served by another partner.',
      fr: 'Ce client est déjà suivi par un autre partenaire.',
    });
  }
  // Someone who already has an account with a customer_id keeps that id, so that what is filed
  // under it belongs to the new client too. Only others get a fresh id.
  const account = userByPhone(box, person.phone_e164)?.workspaces.find(({ customer_id }) => customer_id);
  const id = account?.customer_id ?? box.id('customer');
  // The order of the keys counts: customer_type stands before the spread and can be replaced by
  // the caller, while city, id, party_id and created_at stand after it and win.
  const client: Client = {
    customer_type: 'INDIVIDUAL',
    kyc_status: 'NOT_STARTED',
    ...person,
    city: placeOf(person.city).en,
    id,
    party_id: partyOf(id),
    created_at: box.time(),
  };
  clients(box).push(client);
  return client;
}

/** Their numbers end in 9: they pay when they are asked. */
const seeded = (
  box: Box,
  { name, full_name, city, daysAgo, kyc, isBusiness, producer }: ClientSeed,
  partner: Pick<Client, 'partner_id' | 'producer_user_id'>,
  phone_e164: string,
): Client => ({
  id: `customer-${name}`,
  party_id: `party-${name}`,
  full_name,
  phone_e164,
  city,
  kyc_status: kyc ?? null,
  customer_type: isBusiness ? 'BUSINESS' : 'INDIVIDUAL',
  partner_id: partner.partner_id,
  producer_user_id: producer ?? partner.producer_user_id,
  created_at: box.time(-daysAgo * DAY_MS),
});

export function seedClients(box: Box): void {
  const agent = { partner_id: 'tenant-agent', producer_user_id: 'user-agent' };
  const broker = { partner_id: 'tenant-broker', producer_user_id: 'user-broker' };
  // Index 0 with the start +237699200 gives +237699200019: two digits for the place in the list,
  // then the 9.
  const phone = (start: string, index: number) => `${start}${String(index + 1).padStart(2, '0')}9`;
  clients(box).push(
    ...APP_CLIENTS.map(({ customer, partner, ...seed }) => {
      // Name and phone come from the customer's own account, so that the client record and the
      // account agree.
      const user = customerById(box, customer);
      return seeded(
        box,
        { name: customer.replace('customer-', ''), full_name: user?.full_name ?? '', ...seed },
        partner === agent.partner_id ? agent : broker,
        user?.phone_e164 ?? '',
      );
    }),
    ...AGENT_CLIENTS.map((seed, index) => seeded(box, seed, agent, phone('+237699200', index))),
    ...BROKER_CLIENTS.map((seed, index) => seeded(box, seed, broker, phone('+237699300', index))),
  );
}
