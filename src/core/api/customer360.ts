/*
 * Fetches the overview of one customer in a single request and hands it on with its five lists
 * passed through `rows`. What else the answer holds, such as `customer` and `counts`, stays as it
 * was sent.
 */
import { rows } from '../page';
import { api } from '../request';
import { path } from './calls';

/** All that a partner may see of one customer. */
export interface Customer360Overview {
  customer?: { customer_number?: string | null } | null;
  counts?: { policies?: number | null; claims?: number | null; documents?: number | null } | null;
  kyc?: readonly { status?: string | null }[] | null;
  policies?:
    | readonly {
        id: string;
        policy_number?: string | null;
        status?: string | null;
        coverage_ends_at?: string | null;
      }[]
    | null;
  claims?: readonly { id: string; claim_number?: string | null; status?: string | null }[] | null;
  beneficiaries?:
    | readonly {
        id: string;
        /** Named on a policy that this partner may not see. */
        restricted?: boolean | null;
        full_name?: string | null;
        allocation_pct?: number | string | null;
      }[]
    | null;
  timeline?:
    | readonly { kind?: string | null; id: string; at?: string | null; label?: string | null }[]
    | null;
}

/** One customer, as a partner may see them. */
export const Customer360Api = {
  async overview(customerId: string): Promise<Customer360Overview | null> {
    const answer = await api<Customer360Overview | null>(path`/customers/${customerId}/overview`);
    // An empty answer has to leave here as null, because the destructuring below would throw on
    // it.
    if (!answer) return null;
    const { kyc, policies, claims, beneficiaries, timeline } = answer;
    // The spread comes first so that the lists from `rows` replace the raw ones of the same names.
    // Placed last, it would bring the raw ones back.
    return {
      ...answer,
      kyc: rows(kyc),
      policies: rows(policies),
      claims: rows(claims),
      beneficiaries: rows(beneficiaries),
      timeline: rows(timeline),
    };
  },
};
