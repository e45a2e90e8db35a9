import { CarrierApi, type CarrierWorkItem } from '@/core/api/carrier';
import { type CarrierPayment, type CarrierProposal, CarrierWorkspaceApi } from '@/core/api/carrierWorkspace';
import { listOf } from '@/core/domain/json';

/** An application's number is what its issuance case and its payments know it by. */
const belongTo = (reference?: string | null) => ({
  payments: (all: readonly CarrierPayment[]) =>
    all.filter(({ proposal_number }) => reference && proposal_number === reference),
  cases: (all: readonly CarrierWorkItem[]) => all.filter((item) => reference && item.reference === reference),
  proposal: (all: readonly CarrierProposal[]) =>
    all.find((proposal) => reference && proposal.reference === reference) ?? null,
});

/** Payments only stand beside the record: a list that does not come counts as empty. */
const paymentsIfAny = async () => {
  const { items } = await CarrierWorkspaceApi.payments().catch(() => ({ items: null }));
  return listOf(items);
};

export interface IssuanceRecord {
  readonly item: CarrierWorkItem;
  readonly proposal: CarrierProposal | null;
  readonly payments: readonly CarrierPayment[];
}

/** Null when the case is no longer in the queue. */
export async function loadIssuance(id: string): Promise<IssuanceRecord | null> {
  const [queue, proposals, payments] = await Promise.all([
    CarrierApi.issuance(),
    CarrierWorkspaceApi.proposals().catch(() => []),
    paymentsIfAny(),
  ]);
  const item = queue.find((each) => each.id === id);
  if (!item) return null;
  const own = belongTo(item.reference);
  return { item, proposal: own.proposal(proposals), payments: own.payments(payments) };
}

export interface ProposalRecord {
  readonly proposal: CarrierProposal;
  readonly cases: readonly CarrierWorkItem[];
  readonly payments: readonly CarrierPayment[];
}

export async function loadProposal(id: string): Promise<ProposalRecord | null> {
  const [proposals, queue, payments] = await Promise.all([
    CarrierWorkspaceApi.proposals(),
    CarrierApi.issuance().catch(() => []),
    paymentsIfAny(),
  ]);
  const proposal = proposals.find((each) => each.id === id);
  if (!proposal) return null;
  const own = belongTo(proposal.reference);
  return { proposal, cases: own.cases(queue), payments: own.payments(payments) };
}
