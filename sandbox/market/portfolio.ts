import type { Box } from '../box';
import { customerById, people } from '../people';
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

const daysLeft = (box: Box, { coverage_ends_at }: Policy) =>
  Math.ceil((Date.parse(coverage_ends_at) - box.now()) / DAY_MS);

/** What ends within two months, the most urgent first. */
const endingOf = (box: Box, clientId: string): Policy[] =>
  runningOf(box, clientId).filter((policy) => daysLeft(box, policy) <= RENEWAL_DAYS);

/** A renewal begins where the cover ends that it renews: the same stays insured. */
const isRenewed = (box: Box, { customer_id, line_code, insured_object, coverage_ends_at }: Policy): boolean =>
  runningOf(box, customer_id).some(
    (next) =>
      next.line_code === line_code &&
      next.insured_object === insured_object &&
      next.coverage_starts_at >= coverage_ends_at,
  );

/** The policy that a new cover of this line renews: the first to end, also once more when all are renewed. */
export function renewedBySale(box: Box, clientId: string, line: string): Policy | undefined {
  const ending = endingOf(box, clientId).filter(({ line_code }) => line_code === line);
  return ending.find((policy) => !isRenewed(box, policy)) ?? ending[0];
}

/** How far the client's identity check is: of those with an account, their own file says it. */
export function identityOf(box: Box, client: Client): string | null {
  const account = customerById(box, client.id);
  return account ? identityStatus(box, account) : client.kyc_status;
}

/** A client as their partner sees them. */
export function portfolioRow(box: Box, client: Client) {
  const { id, party_id, full_name, phone_e164, city, customer_type, producer_user_id } = client;
  const held = runningOf(box, id);
  const next = held.find((policy) => !isRenewed(box, policy));
  return {
    id,
    party_id,
    full_name,
    phone_e164,
    city,
    customer_type,
    producer_user_id,
    producer_name: people(box).find((person) => person.id === producer_user_id)?.full_name ?? null,
    kyc_status: identityOf(box, client),
    origin_locked: true,
    active_policies: held.length,
    renewal_due_at: next?.coverage_ends_at.slice(0, 10) ?? null,
  };
}

/** What has to be renewed within two months. */
export const renewalsOf = (box: Box, partnerId: string) =>
  clientsOf(box, partnerId)
    .flatMap(({ id, full_name }) =>
      endingOf(box, id)
        .filter((policy) => !isRenewed(box, policy))
        .map((policy) => ({
          id: policy.id,
          customer_id: id,
          customer_name: full_name,
          policy_number: policy.policy_number,
          expires_at: policy.coverage_ends_at,
          days_remaining: daysLeft(box, policy),
          status: policy.status,
        })),
    )
    .sort((a, b) => a.days_remaining - b.days_remaining);
