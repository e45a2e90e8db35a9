/*
 * Takes customers' requests about their policies and moves them on by timer. requestService stores
 * the request, may put the policy in a pending status, and enters the first step through reach.
 * reach records a step, notifies the customer and schedules goOnLater, which picks the next step
 * and calls reach again until the request is completed or rejected. At that point a policy that
 * was put on hold gets its final status.
 */
import { task } from '../agenda';
import { type Box, slice } from '../box';
import { byId } from '../http';
import type { Text } from '../text';
import { notify } from './notifications';
import { type Policy, type PolicyStatus, policyById } from './policies';

/**
 * The wait between two steps. An approved request is under review after about 10 seconds, approved
 * after 20 and completed after 30.
 */
const STEP_MS = 10_000;
const DAY_MS = 86_400_000;

export const REQUEST_TYPES = [
  'ENDORSEMENT',
  'CANCELLATION_REVIEW',
  'ADDRESS_CHANGE',
  'VEHICLE_CHANGE',
  'DRIVER_CHANGE',
  'NO_CLAIMS_CERTIFICATE',
] as const;

type Type = (typeof REQUEST_TYPES)[number];
type Status = 'SUBMITTED' | 'UNDER_REVIEW' | 'APPROVED' | 'COMPLETED' | 'REJECTED';

/**
 * Status and timeline move together through reach; setting the status alone would leave a gap in
 * what the customer sees.
 */
export interface ServiceRequest {
  readonly id: string;
  readonly customer_id: string;
  readonly policy_id: string;
  readonly type: Type;
  readonly reason: string;
  status: Status;
  /** The status that the policy goes back to. */
  before: PolicyStatus | null;
  readonly created_at: string;
  /**
   * Steps use their status in lower case as id, while messages from the customer get a generated
   * one. Entries are only ever appended here, so the order is that of events.
   */
  readonly timeline: { id: string; label: Text; description: string | null }[];
}

const LABELS: Readonly<Record<Status, Text>> = {
  SUBMITTED: { en: 'Request received', fr: 'Demande reçue' },
  UNDER_REVIEW: { en: 'Being checked by the insurer', fr: "Examinée par l'assureur" },
  APPROVED: { en: 'Approved by the insurer', fr: "Acceptée par l'assureur" },
  COMPLETED: { en: 'Done', fr: 'Terminée' },
  REJECTED: { en: 'Refused by the insurer', fr: "Refusée par l'assureur" },
};

/** How a policy in force stands while the insurer looks at such a request. */
const MEANWHILE: Partial<Record<Type, PolicyStatus>> = {
  ENDORSEMENT: 'ENDORSEMENT_PENDING',
  CANCELLATION_REVIEW: 'CANCELLATION_PENDING',
};

/**
 * The seeded request did not pass through requestService, so its timeline is written out by hand
 * and no next step is scheduled here. It never touched its policy, hence the null in before.
 */
export const serviceRequests = slice<ServiceRequest[]>('serviceRequests', (box) => [
  {
    id: 'service-rav4',
    customer_id: 'customer-aminata',
    policy_id: 'policy-rav4',
    type: 'VEHICLE_CHANGE',
    reason: 'Le véhicule a été repeint et porte une nouvelle immatriculation.',
    status: 'UNDER_REVIEW',
    before: null,
    created_at: box.time(-4 * DAY_MS),
    timeline: (['SUBMITTED', 'UNDER_REVIEW'] as const).map((status) => ({
      id: status.toLowerCase(),
      label: LABELS[status],
      description: null,
    })),
  },
]);

export function requestService(
  box: Box,
  policy: Policy,
  input: Pick<ServiceRequest, 'type' | 'reason'>,
): ServiceRequest {
  // The status is read before the policy changes below, because it is the one to restore later.
  const { id, customer_id, status } = policy;
  // Only a policy in force is put on hold. If a second endorsement arrives while the first is
  // pending, this is undefined and before stays null, so the pending status is never remembered as
  // the one to go back to.
  const meanwhile = ['ACTIVE', 'EXPIRING'].includes(status) ? MEANWHILE[input.type] : undefined;
  const request: ServiceRequest = {
    ...input,
    id: box.id('service'),
    customer_id,
    policy_id: id,
    status: 'SUBMITTED',
    before: meanwhile ? status : null,
    created_at: box.time(),
    timeline: [],
  };
  // The request must be in the list before reach schedules the next step, since the task receives
  // only an id and looks the request up again.
  serviceRequests(box).push(request);
  if (meanwhile) policy.status = meanwhile;
  reach(box, request, 'SUBMITTED');
  return request;
}

function reach(box: Box, request: ServiceRequest, status: Status): void {
  request.status = status;
  request.timeline.push({ id: status.toLowerCase(), label: LABELS[status], description: null });
  notify(box, {
    customer_id: request.customer_id,
    type: 'SERVICE_REQUEST_UPDATE',
    severity: status === 'REJECTED' ? 'WARNING' : 'INFO',
    title: { en: 'News about your request', fr: 'Du nouveau sur votre demande' },
    body: LABELS[status],
    path: `/services/${request.id}`,
  });
  // The two final statuses schedule nothing, which ends the chain.
  if (status !== 'COMPLETED' && status !== 'REJECTED') goOnLater(box, STEP_MS, request.id);
}

const goOnLater = task('service.goOn', (box, id) => {
  const request = byId(serviceRequests(box), id);
  // The wording of the request decides the outcome: a reason that contains "refuse", in capitals
  // or not, is rejected after review and any other is approved. Final statuses have no successor,
  // so a task that finds one stops.
  const next: Partial<Record<Status, Status>> = {
    SUBMITTED: 'UNDER_REVIEW',
    UNDER_REVIEW: /refuse/i.test(request.reason) ? 'REJECTED' : 'APPROVED',
    APPROVED: 'COMPLETED',
  };
  const status = next[request.status];
  if (!status) return;
  reach(box, request, status);
  // The policy is touched only at the end, and only if this request had changed it.
  if (!request.before || (status !== 'COMPLETED' && status !== 'REJECTED')) return;
  // Only a completed cancellation ends the policy. A rejected one, like an endorsement with either
  // outcome, gives back the earlier status.
  const isCancelled = status === 'COMPLETED' && request.type === 'CANCELLATION_REVIEW';
  policyById(box, request.policy_id).status = isCancelled ? 'CANCELLED' : request.before;
});

/** What the customer adds later. */
export function addMessage(box: Box, request: ServiceRequest, message: string): void {
  // A message adds to the timeline only; it neither changes the status nor delays the next step.
  const label = { en: 'Your message', fr: 'Votre message' };
  request.timeline.push({ id: box.id('message'), label, description: message });
}
