/*
 * Follows the windscreen sticker of a motor policy from printing to receipt. prepareDelivery
 * stores a delivery and schedules dispatchLater, which sends it off after STEP_MS; receive closes
 * it. The status only moves forward here, and the customer is told of dispatch and of receipt. A
 * new address goes through redirect, which schedules the dispatch again.
 */
import { task } from '../agenda';
import { type Box, slice } from '../box';
import { byId } from '../http';
import { customerById } from '../people';
import type { Text } from '../text';
import { notify } from './notifications';
import type { Policy } from './policies';

const STEP_MS = 10_000;

export interface Address {
  readonly recipient_name: string;
  readonly phone_e164: string;
  readonly address_line: string;
  readonly city: string;
}

export interface Delivery extends Address {
  readonly id: string;
  readonly policy_id: string;
  readonly customer_id: string;
  readonly tracking_code: string;
  /**
   * The index of this value in STEPS decides how far the timeline has come.
   */
  status: 'PREPARING' | 'DISPATCHED' | 'DELIVERED';
}

export const deliveries = slice<Delivery[]>('deliveries', () => []);

/**
 * Must stay in the order in which the states are reached, as timelineOf compares positions.
 */
const STEPS: readonly { readonly status: Delivery['status']; readonly label: Text }[] = [
  { status: 'PREPARING', label: { en: 'Sticker printed', fr: 'Vignette imprimée' } },
  { status: 'DISPATCHED', label: { en: 'Handed to the courier', fr: 'Remise au coursier' } },
  { status: 'DELIVERED', label: { en: 'Received', fr: 'Reçue' } },
];

export function timelineOf({ status }: Delivery) {
  // DISPATCHED is at index 1, so the first two steps are complete and the third is not.
  const reached = STEPS.findIndex((step) => step.status === status);
  return STEPS.map(({ label }, index) => ({ label, complete: index <= reached }));
}

export const deliveryOf = (box: Box, policy: Policy) =>
  deliveries(box).find(({ policy_id }) => policy_id === policy.id) ?? null;

/** The windscreen sticker of a new motor policy. Whoever has no account gets it from their agent. */
export function prepareDelivery(box: Box, policy: Policy): void {
  const customer = customerById(box, policy.customer_id);
  if (!customer) return;
  const id = policy.id.replace('policy', 'delivery');
  // The tracking code repeats the policy number with LIV in place of POL, and the id is derived
  // from the policy's id in the same way.
  deliveries(box).push({
    id,
    policy_id: policy.id,
    customer_id: policy.customer_id,
    tracking_code: policy.policy_number.replace('POL', 'LIV'),
    status: 'PREPARING',
    recipient_name: customer.full_name,
    phone_e164: customer.phone_e164,
    address_line: '12 rue Njo-Njo, Bonapriso',
    city: 'Douala',
  });
  // The task gets the id and not the object, and looks the delivery up again when it runs.
  dispatchLater(box, STEP_MS, id);
}

const dispatchLater = task('delivery.dispatch', (box, id) => {
  const delivery = byId(deliveries(box), id);
  // After a redirect two dispatches can be waiting for one delivery, or it may have been received
  // meanwhile. Whichever comes too late changes nothing and sends no second message.
  if (delivery.status !== 'PREPARING') return;
  delivery.status = 'DISPATCHED';
  tell(box, delivery, {
    en: 'Your sticker is on its way',
    fr: 'Votre vignette est en route',
  });
});

export function redirect(box: Box, delivery: Delivery, address: Address): void {
  // Overwrites the address in the stored delivery; the status stays. If the sticker is still
  // PREPARING it leaves ten seconds later, otherwise the task does nothing.
  Object.assign(delivery, address);
  dispatchLater(box, STEP_MS, delivery.id);
}

export function receive(box: Box, delivery: Delivery): void {
  // A second confirmation sends no second message.
  if (delivery.status === 'DELIVERED') return;
  delivery.status = 'DELIVERED';
  tell(box, delivery, { en: 'Your sticker has arrived', fr: 'Votre vignette est arrivée' });
}

function tell(box: Box, { id, customer_id, tracking_code }: Delivery, title: Text): void {
  notify(box, {
    customer_id,
    type: 'DELIVERY_UPDATE',
    severity: 'INFO',
    title,
    body: { en: `Delivery ${tracking_code}`, fr: `Livraison ${tracking_code}` },
    path: `/delivery/${id}`,
  });
}
