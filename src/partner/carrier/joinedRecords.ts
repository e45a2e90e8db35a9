import { CarrierApi, type CarrierWorkItem } from '@/core/api/carrier';
import { CarrierWorkspaceApi } from '@/core/api/carrierWorkspace';
import type { RecordKinds } from '@/core/changes';
import { listOf } from '@/core/domain/json';
import { useLoad } from '@/ui/data/useLoad';

/** An application's number: its issuance case and its payments know it by nothing else. */
type Reference = string | null | undefined;

/** Null when the case is no longer in the queue. */
export const loadIssuance = async (id: string): Promise<CarrierWorkItem | null> =>
  (await CarrierApi.issuance()).find((item) => item.id === id) ?? null;

export const loadPayments = async () => listOf((await CarrierWorkspaceApi.payments()).items);

/** Each stands beside a record that is there without it, and so has a load of its own. */
function useOwn<Row>(load: () => Promise<readonly Row[]>, isOwn: (row: Row) => boolean, shows: RecordKinds) {
  const { data, ...list } = useLoad(load, [load], shows);
  return { ...list, data: data?.filter(isOwn) };
}

const isSame = (own: Reference, reference: Reference) => Boolean(reference) && own === reference;

export const usePaymentsOf = (reference: Reference) =>
  useOwn(loadPayments, (payment) => isSame(payment.proposal_number, reference), 'payments');

export const useCasesOf = (reference: Reference) =>
  useOwn(CarrierApi.issuance, (item) => isSame(item.reference, reference), 'issuance');

/** Null when the insurer's list does not hold it. */
export function useProposalOf(reference: Reference) {
  const load = CarrierWorkspaceApi.proposals;
  const { data, ...list } = useOwn(load, (proposal) => isSame(proposal.reference, reference), 'proposals');
  return { ...list, data: data && (data[0] ?? null) };
}
