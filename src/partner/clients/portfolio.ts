/*
 * Builds the filter sections for a partner's client list and the tests that apply the chosen
 * values. Both index the policies by customer and look clients up through `policiesOf`, so what is
 * offered and what matches rest on the same link. Sections and matchers use the same keys, and an
 * option's value is what its matcher receives, so the two must change together. Nothing is kept
 * between calls: new policies need new sections and matchers.
 */
import type { PortfolioClient } from '@/core/api/agent';
import type { PartnerPolicy } from '@/core/api/partnerBook';
import { exactDaysUntil } from '@/core/domain/dates';
import { listOf } from '@/core/domain/json';
import { num } from '@/core/domain/num';
import { bare, placeName } from '@/core/domain/text';
import type { CopyKey } from '@/i18n/en';
import type { Translator } from '@/i18n/useTranslation';
import type { FilterOption, FilterSection } from '@/ui/filters/filterTypes';
import type { Matchers } from '@/ui/filters/runList';
import { optionsFrom } from '@/ui/filters/sections';

/* How a partner narrows the list of their clients, also by the policies that a client holds. */

type PolicyIndex = ReadonlyMap<string, readonly PartnerPolicy[]>;

/**
 * The prefix keeps names apart from ids within one map. " aminata NGO " and "Aminata Ngo" both
 * become "name:aminata ngo".
 */
const byName = (name?: string | null) => `name:${(name ?? '').trim().toLowerCase()}`;

/** Under the customer's id, and under the name only where a policy names no customer. */
export function policiesByCustomer(policies: readonly PartnerPolicy[]): PolicyIndex {
  const index = new Map<string, PartnerPolicy[]>();
  for (const policy of policies) {
    // One key per policy: a policy with a customer id is never filed under its name, so a namesake
    // does not pick it up.
    const key = policy.customer_id ? `id:${policy.customer_id}` : byName(policy.customer_name);
    index.set(key, [...(index.get(key) ?? []), policy]);
  }
  return index;
}

/**
 * As each policy sits under a single key, joining the two lists cannot repeat an entry. Those
 * found by id come first.
 */
const policiesOf = (index: PolicyIndex, { id, full_name }: PortfolioClient) => [
  ...(index.get(`id:${id}`) ?? []),
  ...(index.get(byName(full_name)) ?? []),
];

/**
 * Text, as option values are; the matcher turns the chosen one back into a number.
 */
const RENEWAL_WINDOWS = ['30', '60', '90'];

export function portfolioSections(
  clients: readonly PortfolioClient[],
  policies: readonly PartnerPolicy[],
  { t, td }: Pick<Translator, 't' | 'td'>,
): FilterSection[] {
  const index = policiesByCustomer(policies);
  // Only policies of the listed clients feed the insurer, product and status options. Two clients
  // of the same name can both bring in a policy filed by name, so this is not a list to count.
  const held = clients.flatMap((client) => policiesOf(index, client));
  const section = (key: string, title: CopyKey, options: readonly FilterOption[]) => ({
    key,
    title: t(title),
    single: false,
    options,
  });
  // A missing code gives a missing label too, so no lookup is made for a key such as
  // "line_undefined".
  const coded = (family: string, code?: string | null) => ({
    value: code,
    label: code && td(`${family}_${code}`, code),
  });
  const fixed = (value: string, label: CopyKey) => ({ value, label: t(label) });
  // One client with an ownership word switches the section to such words. With none, the two fixed
  // choices appear, which the matcher reads from `origin_locked`.
  const hasOwnership = clients.some(({ ownership }) => ownership);
  // Null or 0 counts as a stated balance; only when every client lacks the field does the payment
  // section stay empty.
  const hasBalance = clients.some(({ outstanding_minor }) => outstanding_minor !== undefined);

  return [
    section(
      'carrier_id',
      'fltInsurer',
      optionsFrom(held, ({ carrier_id, carrier_name }) => ({ value: carrier_id, label: carrier_name })),
    ),
    section(
      'line_code',
      'fltProductFamily',
      optionsFrom(held, ({ line_code }) => coded('line', line_code)),
    ),
    section(
      'policy_status',
      'fltPolicyStatus',
      optionsFrom(held, ({ status }) => coded('policyStatus', status)),
    ),
    section(
      'customer_type',
      'fltCustomerType',
      optionsFrom(clients, ({ customer_type }) => coded('customerType', customer_type)),
    ),
    section(
      'ownership',
      'fltOwnership',
      hasOwnership
        ? optionsFrom(clients, ({ ownership }) => coded('ownership', ownership))
        : [fixed('LOCKED', 'fltOriginLocked'), fixed('UNLOCKED', 'fltOriginOpen')],
    ),
    section(
      'producer_user_id',
      'fltProducer',
      // Nobody knows a colleague by an id.
      optionsFrom(clients, ({ producer_user_id, producer_name }) => ({
        value: producer_name && producer_user_id,
        label: producer_name,
      })),
    ),
    section(
      'renewal_window',
      'fltRenewalWindow',
      RENEWAL_WINDOWS.map((days) => ({ value: days, label: t('fltWithinDays', { days }) })),
    ),
    section(
      'payment_state',
      'fltPaymentState',
      hasBalance ? [fixed('OUTSTANDING', 'fltOutstanding'), fixed('CLEAR', 'fltSettled')] : [],
    ),
    section(
      'kyc_status',
      'fltKyc',
      optionsFrom(clients, ({ kyc_status }) => coded('kycStatus', kyc_status)),
    ),
    section(
      'city',
      'fltCity',
      // One town, however each client's was written.
      optionsFrom(clients, ({ city }) => ({ value: bare(city), label: placeName(city) })),
    ),
  ];
}

/** Until the policies are there, no client is left out for want of one. */
export function portfolioMatchers(
  policies: readonly PartnerPolicy[] | undefined,
  now: number = Date.now(),
): Matchers<PortfolioClient> {
  // Undefined policies leave no index and `holds` accepts every client; an empty array gives an
  // empty index and it accepts none.
  const index = policies && policiesByCustomer(policies);
  const holds = (client: PortfolioClient, test: (policy: PartnerPolicy) => boolean) =>
    !index || policiesOf(index, client).some(test);
  return {
    // A list on the client outranks the policies, even when it is empty. With `carrier_ids` of
    // "noun", "sahel" fails although she holds a policy there.
    carrier_id: (client, id) =>
      client.carrier_ids == null
        ? holds(client, ({ carrier_id }) => carrier_id === id)
        : listOf(client.carrier_ids).includes(id),
    line_code: (client, line) =>
      client.line_codes == null
        ? holds(client, ({ line_code }) => line_code === line)
        : listOf(client.line_codes).includes(line),
    // Rests on the policies alone, as no list of statuses is read from the client.
    policy_status: (client, code) => holds(client, ({ status }) => status === code),
    customer_type: ({ customer_type }, type) => customer_type === type,
    // A stated word must equal the choice, and the lock is then ignored: "SHARED" with a locked
    // origin does not match "LOCKED". Without a word, a missing lock counts as open.
    ownership: ({ ownership, origin_locked }, value) =>
      ownership ? ownership === value : Boolean(origin_locked) === (value === 'LOCKED'),
    producer_user_id: ({ producer_user_id }, id) => producer_user_id === id,
    renewal_window: ({ renewal_due_at }, within) => {
      const days = exactDaysUntil(renewal_due_at, now);
      // Null must be ruled out first, as JavaScript would treat it as 0 days and match each
      // window. Flooring lets the last day count in full: 30.9 becomes 30 and fits "30", while 31
      // does not. The windows nest, so a renewal in 20 days fits all three.
      return days !== null && days >= 0 && Math.floor(days) <= Number(within);
    },
    payment_state: ({ outstanding_minor }, state) => {
      // A missing balance counts as zero, so such a client matches "CLEAR".
      const balance = num(outstanding_minor) ?? 0;
      return state === 'OUTSTANDING' ? balance > 0 : balance === 0;
    },
    kyc_status: ({ kyc_status }, status) => kyc_status === status,
    // Both sides are reduced the same way, so "Douala" and "DOUALA" meet.
    city: (client, city) => bare(client.city) === bare(city),
  };
}

/**
 * The values go out as they are, so the reader of this list must cope with gaps.
 */
export const portfolioHaystack = ({ full_name, phone_e164, city, id }: PortfolioClient) => [
  full_name,
  phone_e164,
  city,
  id,
];
