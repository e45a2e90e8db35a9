import type { Box } from '../box';
import { customerById } from '../people';
import { type Client, clientsOf } from './clients';
import { identityStatus } from './identity';
import { type Policy, policies } from './policies';

const DAY_MS = 86_400_000;
const RENEWAL_DAYS = 60;

const isRunning = ({ status }: Policy) => status === 'ACTIVE' || status === 'EXPIRING';

const runningOf = (box: Box, clientId: string): Policy[] =>
  policies(box)
    .filter((policy) => policy.customer_id === clientId && isRunning(policy))
    .sort((a, b) => a.coverage_ends_at.localeCompare(b.coverage_ends_at));

/** How far the client's identity check is: of those with an account, their own file says it. */
export function identityOf(box: Box, client: Client): string | null {
  const account = customerById(box, client.id);
  return account ? identityStatus(box, account) : client.kyc_status;
}

/** A client as their partner sees them. */
export function portfolioRow(box: Box, client: Client) {
  const { id, party_id, full_name, phone_e164, city, customer_type, producer_user_id } = client;
  const held = runningOf(box, id);
  return {
    id,
    party_id,
    full_name,
    phone_e164,
    city,
    customer_type,
    producer_user_id,
    kyc_status: identityOf(box, client),
    origin_locked: true,
    active_policies: held.length,
    renewal_due_at: held[0]?.coverage_ends_at.slice(0, 10) ?? null,
  };
}

/** What ends within two months, the most urgent first. */
export const renewalsOf = (box: Box, partnerId: string) =>
  clientsOf(box, partnerId)
    .flatMap(({ id, full_name }) =>
      runningOf(box, id).map((policy) => ({
        id: policy.id,
        customer_id: id,
        customer_name: full_name,
        policy_number: policy.policy_number,
        expires_at: policy.coverage_ends_at,
        days_remaining: Math.ceil((Date.parse(policy.coverage_ends_at) - box.now()) / DAY_MS),
        status: policy.status,
      })),
    )
    .filter(({ days_remaining }) => days_remaining <= RENEWAL_DAYS)
    .sort((a, b) => a.days_remaining - b.days_remaining);
