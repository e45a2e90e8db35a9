import { type Box, slice } from '../box';
import { found } from '../http';
import { customerById } from '../people';
import { type Policy, policies } from './policies';

const DAY_MS = 86_400_000;

export interface Address {
  readonly recipient_name: string;
  readonly phone_e164: string;
  readonly address_line: string;
  readonly city: string;
}

interface Change {
  address?: Address;
  receivedAt?: string;
}

const changes = slice<Record<string, Change>>('deliveries', () => ({}));

const STEPS = [
  { status: 'PREPARING', afterDays: 0, label: { en: 'Sticker printed', fr: 'Vignette imprimée' } },
  { status: 'IN_TRANSIT', afterDays: 1, label: { en: 'Handed to the courier', fr: 'Remise au coursier' } },
  {
    status: 'OUT_FOR_DELIVERY',
    afterDays: 3,
    label: { en: 'Out for delivery', fr: 'En cours de livraison' },
  },
  { status: 'DELIVERED', afterDays: 30, label: { en: 'Received', fr: 'Reçue' } },
] as const;

/** The windscreen sticker of a motor policy, on its way by the days since the issue. */
export function deliveryOf(box: Box, policy: Policy) {
  if (policy.line_code !== 'MOTOR' || !policy.issued_at) return null;
  const { address, receivedAt } = changes(box)[policy.id] ?? {};
  const days = receivedAt ? Number.POSITIVE_INFINITY : (box.now() - Date.parse(policy.issued_at)) / DAY_MS;
  const customer = customerById(box, policy.customer_id);
  const done = STEPS.filter(({ afterDays }) => days >= afterDays);
  return {
    id: policy.id.replace('policy', 'delivery'),
    tracking_code: policy.policy_number.replace('POL', 'LIV'),
    status: done.at(-1)?.status ?? 'PREPARING',
    recipient_name: customer?.full_name,
    phone_e164: customer?.phone_e164,
    address_line: '12 rue Njo-Njo, Bonapriso',
    city: 'Douala',
    ...address,
    timeline: STEPS.map((step) => ({ label: step.label, complete: done.includes(step) })),
  };
}

export const policyOfDelivery = (box: Box, id: string): Policy =>
  found(
    policies(box).find((policy) => deliveryOf(box, policy)?.id === id),
    'Delivery',
  );

export function changeDelivery(box: Box, policy: Policy, change: Change): void {
  changes(box)[policy.id] = { ...changes(box)[policy.id], ...change };
}
