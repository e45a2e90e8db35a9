import { orTellPerson } from '../secureJson';
import { notesById } from './notesById';

const quotes = notesById('velmora.quotes_of_applications');
const terms = notesById('velmora.terms_of_quotes');

/** What is insured: a quote's, or one term of a policy that is renewed. */
export interface Cover {
  readonly key: string;
  /** Of the policy that is renewed, if one is. */
  readonly policyId: string | null;
  /** When that policy was to end as this phone asked for the price. */
  readonly policyEnd: string | null;
  /** All that were made for it on this phone. */
  readonly applications: readonly string[];
}

interface Term {
  readonly id: string;
  readonly coverage_ends_at?: string | null;
}

const termKey = ({ id, coverage_ends_at }: Term) => `${id} ${coverage_ends_at?.slice(0, 10)}`;

async function coverOf(quoteOrTerm: string): Promise<Cover> {
  const [quoteOf, termOf] = await Promise.all([quotes.all(), terms.all()]);
  const keyOf = (quoteId = '') => termOf[quoteId] ?? quoteId;
  const key = keyOf(quoteOrTerm);
  const applications = Object.keys(quoteOf).filter((id) => keyOf(quoteOf[id]) === key);
  const [policyId = '', policyEnd = null] = key.split(' ');
  return { key, policyId: policyEnd ? policyId : null, policyEnd, applications };
}

/**
 * Which applications insure the same: those of one quote, and those that renew the same term of a policy. Only one of
 * them may be paid. Like the notes of payments, these outlive restarts and signing out, and the policy's issue too.
 */
export const SameCover = {
  /** Every new price for a renewal is another quote. */
  noteRenewal: (quoteId: string, policy: Term): Promise<void> =>
    orTellPerson(terms.add(quoteId, termKey(policy))),

  /**
   * Notes an application; before that, the offer it will come from: the app may be closed before it hears of it. A
   * renewal is noted under its term, since the quote's own note goes with the next prices.
   */
  note: (id: string, quoteId: string, offerId?: string): Promise<void> =>
    orTellPerson(terms.of(quoteId).then((term) => quotes.add(id, term ?? quoteId, offerId))),

  ofTerm: (policy: Term): Promise<Cover> => coverOf(termKey(policy)),
  ofQuote: coverOf,

  /** Null for an application that this phone did not make. */
  async of({ id, offerId }: { id: string; offerId?: string | null }): Promise<Cover | null> {
    const quoteOf = await quotes.all();
    const quoteId = quoteOf[id] ?? quoteOf[offerId ?? ''];
    if (!quoteId) return null;
    if (!quoteOf[id]) await quotes.add(id, quoteId, offerId ?? id);
    return coverOf(quoteId);
  },
};
