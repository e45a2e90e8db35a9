import { create } from 'zustand';
import { InsuranceApi } from '../api/insurance';
import { PaymentsApi } from '../api/payments';
import type { PolicyRecord } from '../api/policies';
import { QuotesApi } from '../api/quotes';
import { AppError } from '../apiError';
import { type InsuredPerson, insuredFacts, insuredIn } from '../domain/insuredPerson';
import { recordOf, textOf } from '../domain/json';
import type {
  OfferRecord,
  PaymentRecord,
  ProposalRecord,
  PurchaseRecord,
  QuoteRecord,
  QuoteResult,
  RiskFacts,
} from '../domain/purchaseRecords';
import { isFailedPayment } from '../domain/statuses';
import { newestWins } from '../newestWins';
import { TokenVault } from '../vault';
import { hasMoney, type Money, moneyOf, moneyOfEach, moneyOfPayment, type PaymentId } from './moneyOf';
import { PaymentAttemptKeys } from './paymentKeys';
import { charge, keepTrack, type LookAgain } from './paymentRequest';
import { RecentProposals } from './recentProposals';
import { SameCover } from './sameCover';

export interface Coordinates {
  latitude?: number | null;
  longitude?: number | null;
}

interface Purchase {
  /** The product line, in lower case. */
  readonly product: string | null;
  readonly riskFacts: RiskFacts;
  readonly riskAssetId: string | null;
  readonly insured: InsuredPerson;
  readonly quote: QuoteRecord | null;
  readonly offers: readonly OfferRecord[];
  /** The offer from which the proposal was made. */
  readonly selectedOffer: OfferRecord | null;
  readonly proposal: ProposalRecord | null;
  readonly payment: PaymentRecord | null;
  /** All for the same that may be waiting on somebody's phone. */
  readonly prompts: readonly PaymentRecord[];
  readonly purchase: PurchaseRecord | null;
  readonly policy: PolicyRecord | null;
  /** A quote, a selection or a payment request is on its way. */
  readonly busy: boolean;
  /** The code of the last failure. Its text is said by the screen that had the person wait. */
  readonly error: string | null;
}

interface PurchaseActions {
  /** Begins a new purchase. */
  setProduct(product: string): void;
  setRiskFacts(riskFacts: RiskFacts): void;
  setRiskAsset(riskAssetId: string | null): void;
  setInsured(insured: InsuredPerson): void;
  setQuoteResult(quote: QuoteRecord, offers: readonly OfferRecord[]): void;
  loadQuote(quoteId: string): Promise<QuoteResult>;
  submitQuote(customerId: string, coordinates?: Coordinates | null): Promise<QuoteResult>;
  /** Prices the same quote again. */
  rerateQuote(quoteId: string): Promise<QuoteResult>;
  /**
   * Gives the proposal made from the offer, or null when the store was busy and nothing was done. When the person is
   * paying for another offer of the quote already, it gives that one's.
   */
  selectOffer(offer: OfferRecord): Promise<ProposalRecord | null>;
  setProposal(proposal: ProposalRecord): void;
  loadProposal(proposalId: string): Promise<ProposalRecord>;
  /** Reads a proposal again. The store takes it only if it still holds that very proposal. */
  refreshProposal(proposalId: string): Promise<ProposalRecord>;
  /**
   * Charges the store's proposal, and does not look for another payment for the same insurance: screens call
   * `payApplication`, which does. Null when the store was busy and nothing was done.
   */
  requestPayment(
    provider: string,
    phone: string,
    firstLook?: Money,
    isFree?: LookAgain,
  ): Promise<PaymentRecord | null>;
  /**
   * How the money stands: of the application that is named, else of the payment in hand, else of the one that was
   * followed before a restart. Null when there is none. The store takes it, unless the person has paid anew or signed
   * out meanwhile.
   */
  followMoney(proposalId?: string): Promise<Money | null>;
  recoverPayment(proposalId?: string): Promise<PaymentRecord | null>;
  refreshPayment(): Promise<PaymentRecord>;
  /**
   * Tries a failed payment again, and does not look for another one: screens call the `retryPayment` beside
   * `payApplication`.
   */
  retryPayment(failed: PaymentRecord): Promise<PaymentRecord>;
  refreshPurchase(proposalId?: string | null): Promise<PurchaseRecord | null>;
  setPolicy(policy: PolicyRecord | null): void;
  clear(): void;
  clearError(): void;
}

const EMPTY: Purchase = {
  product: null,
  riskFacts: {},
  riskAssetId: null,
  insured: { mode: 'self' },
  quote: null,
  offers: [],
  selectedOffer: null,
  proposal: null,
  payment: null,
  prompts: [],
  purchase: null,
  policy: null,
  busy: false,
  error: null,
};

/** The customer's purchase in progress, from the choice of a product to the policy. In memory only. */
export const useInsurance = create<Purchase & PurchaseActions>()((set, get) => {
  /** Raised when the purchase is replaced or wiped: what still comes in for the old one is not written down. */
  let purchaseNumber = 0;
  let running = 0;
  const quotes = newestWins();
  const proposals = newestWins();

  const startAnew = (kept: Partial<Purchase>) => {
    purchaseNumber += 1;
    running = 0;
    proposals.overtake();
    set({ ...EMPTY, ...kept });
  };

  /** Runs an action that the person waits for. It gives its result and what the store takes from it. */
  async function whileBusy<T>(action: () => Promise<{ result: T; changes: Partial<Purchase> }>): Promise<T> {
    const mine = purchaseNumber;
    const end = (changes: Partial<Purchase>) => {
      if (mine !== purchaseNumber) return;
      running -= 1;
      set({ ...changes, busy: running > 0 });
    };
    running += 1;
    set({ busy: true, error: null });
    try {
      const { result, changes } = await action();
      end(changes);
      return result;
    } catch (error) {
      end({ error: textOf(recordOf(error).code) ?? 'REQUEST_FAILED' });
      throw error;
    }
  }

  const quoteWhileBusy = (action: () => Promise<{ result: QuoteResult; changes: Partial<Purchase> }>) => {
    const isNews = quotes.ask();
    return whileBusy(async () => {
      const { result, changes } = await action();
      return { result, changes: isNews() ? changes : {} };
    });
  };

  /** Another quote brings its own answers: whoever edits it must not send those of the one before. */
  const answersBehind = (quote: QuoteRecord): Partial<Purchase> =>
    quote.id === get().quote?.id
      ? {}
      : {
          riskFacts: quote.risk_facts ?? {},
          riskAssetId: quote.risk_asset_id ?? null,
          insured: insuredIn(quote.risk_facts),
        };

  const taken = ({ quote, offers }: QuoteResult): Partial<Purchase> => ({
    quote,
    offers,
    product: quote.line_code?.toLowerCase() ?? get().product,
    ...answersBehind(quote),
  });

  async function follow(followed: PaymentId): Promise<Money> {
    const mine = purchaseNumber;
    const held = get().payment;
    const isNews = () => mine === purchaseNumber && get().payment?.id === held?.id;
    const money = await moneyOfPayment(followed).catch((error) => {
      // Until somebody knows, nothing is shown as failed, nor what was paid for something else.
      const isOfAnother = held?.proposal_id !== followed.proposal_id;
      if (isNews() && (isOfAnother || isFailedPayment(held?.status))) set({ payment: null, purchase: null });
      throw error;
    });
    const { stage, payment, prompts, purchase } = money;
    const proposalId = payment?.proposal_id;
    if (isNews()) {
      set({ payment: stage === 'unpaid' ? null : payment, prompts, purchase });
      if (stage === 'payment failed' && payment) {
        const pending = await TokenVault.pendingPayment().catch(() => null);
        if (pending === payment.id) await TokenVault.clearPendingPayment().catch(() => {});
      }
    }
    if (stage !== 'paying' && hasMoney(money) && proposalId)
      await PaymentAttemptKeys.forgetProposal(proposalId).catch(() => {});
    return money;
  }

  return {
    ...EMPTY,

    setProduct: (product) => startAnew({ product }),
    setRiskFacts: (riskFacts) => set({ riskFacts }),
    setRiskAsset: (riskAssetId) => set({ riskAssetId }),
    setInsured: (insured) => set({ insured }),
    setPolicy: (policy) => set({ policy }),
    clear: () => startAnew({}),
    clearError: () => set({ error: null }),

    setQuoteResult(quote, offers) {
      quotes.overtake();
      set(taken({ quote, offers }));
    },

    loadQuote: (quoteId) =>
      quoteWhileBusy(async () => {
        const saved = await QuotesApi.show(quoteId).catch(() => null);
        const result = resultOf(saved?.quote ? saved : await InsuranceApi.quote(quoteId));
        const product = result.quote.line_code?.toLowerCase() ?? null;
        return { result, changes: { ...result, product, ...answersBehind(result.quote) } };
      }),

    submitQuote: (customerId, coordinates) =>
      quoteWhileBusy(async () => {
        const { product, riskFacts, riskAssetId, insured } = get();
        if (!product) throw new AppError('NO_PRODUCT');
        const { latitude, longitude } = coordinates ?? {};
        const quote = await InsuranceApi.createQuote({
          customer_id: customerId,
          line_code: product.toUpperCase(),
          channel: 'B2C',
          risk_facts: { ...riskFacts, insured_person: insuredFacts(insured) },
          ...(riskAssetId && { risk_asset_id: riskAssetId }),
          ...(latitude != null && longitude != null && { latitude, longitude }),
        });
        const result = resultOf(await InsuranceApi.rateQuote(quote.id));
        return { result, changes: result };
      }),

    rerateQuote: (quoteId) =>
      quoteWhileBusy(async () => {
        const result = resultOf(await InsuranceApi.rateQuote(quoteId));
        return { result, changes: taken(result) };
      }),

    async selectOffer(offer) {
      const { quote, busy } = get();
      if (!quote) throw new AppError('NO_QUOTE');
      if (busy) return null;
      return whileBusy(async () => {
        const { applications } = await SameCover.ofQuote(quote.id);
        /** Taking another offer ends an application, also when its payment is on its way. */
        const paidAlready = async () => {
          const monies = await moneyOfEach(applications);
          const id = applications[monies.findIndex((money) => money && hasMoney(money))];
          return id ? InsuranceApi.proposal(id) : null;
        };
        const earlier = await paidAlready();
        if (earlier) return { result: earlier, changes: { proposal: earlier } };
        await SameCover.note(offer.id, quote.id);
        await InsuranceApi.acceptOffer(quote.id, offer.id);
        const proposal = await InsuranceApi.createProposal({
          quote_offer_id: offer.id,
          party_id: quote.party_id,
        });
        // Until it is noted itself, its offer's note stands for it.
        await SameCover.note(proposal.id, quote.id, offer.id).catch(() => {});
        await RecentProposals.add(proposal.id);
        // The person may have approved the earlier prompt meanwhile. If nobody can say, checkout asks again.
        const paid = await paidAlready().catch(() => null);
        if (paid) return { result: paid, changes: { proposal: paid } };
        proposals.overtake();
        return {
          result: proposal,
          changes: { selectedOffer: offer, proposal, payment: null, purchase: null },
        };
      });
    },

    setProposal(proposal) {
      void RecentProposals.add(proposal.id);
      proposals.overtake();
      set({ proposal });
    },

    async loadProposal(proposalId) {
      const isNews = proposals.ask();
      const proposal = await InsuranceApi.proposal(proposalId);
      if (isNews()) set({ proposal });
      return proposal;
    },

    async refreshProposal(proposalId) {
      const isNews = proposals.ask();
      const proposal = await InsuranceApi.proposal(proposalId);
      if (get().proposal?.id === proposal.id && isNews()) set({ proposal });
      return proposal;
    },

    async requestPayment(provider, phone, firstLook, isFree = async () => true) {
      const { proposal, busy } = get();
      if (!proposal) throw new AppError('PROPOSAL_NOT_READY');
      if (busy) return null;
      return whileBusy(async () => {
        const order = { proposalId: proposal.id, provider, phone };
        const money = firstLook ?? (await moneyOf(proposal.id));
        const { payment, prompts } = await charge(order, money, isFree);
        return { result: payment, changes: payment ? { payment, prompts, purchase: null } : {} };
      });
    },

    async followMoney(proposalId) {
      if (proposalId) return follow({ id: '', proposal_id: proposalId });
      const pendingId = get().payment ? null : await TokenVault.pendingPayment();
      const followed = get().payment ?? (pendingId && (await InsuranceApi.payment(pendingId)));
      return followed ? follow(followed) : null;
    },
    recoverPayment: async (proposalId) => (await get().followMoney(proposalId))?.payment ?? null,
    async refreshPayment() {
      const payment = get().payment && (await get().recoverPayment());
      if (!payment) throw new AppError('NO_PAYMENT');
      return payment;
    },
    refreshPurchase: async (proposalId) =>
      (await get().followMoney(proposalId ?? get().payment?.proposal_id ?? get().proposal?.id))?.purchase ??
      null,

    async retryPayment(failed) {
      const mine = purchaseNumber;
      // Even if no answer comes, the operator may be asking for the PIN: the failed one says nothing any more.
      if (get().payment?.proposal_id === failed.proposal_id) set({ payment: null, purchase: null });
      const payment = await PaymentsApi.retry(failed.id);
      // It is under way: that the phone could not note it is no failure of the payment.
      if (failed.proposal_id) await keepTrack(failed.proposal_id, payment.id).catch(() => {});
      if (mine === purchaseNumber && !get().payment) set({ payment, purchase: null });
      return payment;
    },
  };
});

/** An answer without a quote is none; one without offers may be. */
export function resultOf(answer: QuoteResult | null): QuoteResult {
  if (!answer?.quote) throw new AppError('QUOTE_NOT_LOADED');
  return { quote: answer.quote, offers: Array.isArray(answer.offers) ? answer.offers : [] };
}
