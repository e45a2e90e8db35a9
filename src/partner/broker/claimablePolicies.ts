import { BrokerApi, type BrokerClient } from '@/core/api/broker';

/** Without a client chosen, so many are asked for their policies. */
const MAX_CLIENTS = 30;

/** The policies on which a broker can report a claim: those in force, of clients whom the insurers know. */
export async function claimablePolicies(policyId?: string, customerId?: string) {
  const ids = customerId
    ? [customerId]
    : (await BrokerApi.clients()).slice(0, MAX_CLIENTS).map(({ id }) => id);
  const clients = await Promise.all(ids.map((id) => BrokerApi.client(id).catch(() => null)));
  const policies = clients.flatMap((client) =>
    client?.party_id ? activePolicies(client, client.party_id) : [],
  );
  const wanted = policies.filter(({ id }) => id === policyId);
  return wanted.length > 0 ? wanted : policies;
}

const activePolicies = ({ full_name, policies_detail }: BrokerClient, party_id: string) =>
  (policies_detail ?? [])
    .filter(({ status }) => status === 'ACTIVE')
    .map(({ id, policy_number, customer_name }) => ({
      id,
      policy_number,
      customer_name: customer_name ?? full_name,
      party_id,
    }));
