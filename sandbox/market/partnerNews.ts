/*
 * Gathers the news of partners and of an insurer's staff, worked out anew at each call from the
 * stored records. The role decides the way: a partner gets its clients' notifications, reworded
 * and pointed at its own portal, while staff get one item for each record that still waits for
 * them. Both ways end in the same News shape and neither writes anything, so a work item vanishes
 * by itself once its record changes status.
 */
import type { WorkspaceMembership } from '@/core/sessionTypes';
import type { Box } from '../box';
import { type Text, text } from '../text';
import { STAFFED } from './byHand';
import { claims } from './claims';
import { clientsOf } from './clients';
import { issuanceCases } from './issuance';
import { partnerOf } from './mine';
import { type Notification, notifications } from './notifications';
import { proposals } from './proposals';
import { quoteRequests } from './quoteRequests';
import { referrals } from './referrals';
import { awaitsDecision } from './underwriting';

/** What a client's own news means to the partner who serves them, by the beginning of its type. */
const ABOUT_CLIENTS: readonly (readonly [string, Text])[] = [
  ['POLICY_ISSUED', text('Their policy has been issued.', 'Son contrat a été émis.')],
  [
    'POLICY_EXPIRING',
    text('Their cover ends soon: offer a renewal.', 'Son contrat prend fin : proposez un renouvellement.'),
  ],
  ['POLICY', text('Something has changed on their policy.', 'Son contrat a changé.')],
  [
    'CLAIM_EVIDENCE',
    text('The insurer waits for papers on their claim.', "L'assureur attend des pièces pour son sinistre."),
  ],
  ['CLAIM', text('Their claim has moved on.', 'Son sinistre a avancé.')],
  ['PAYMENT_SUCCEEDED', text('Their payment has arrived.', 'Son paiement est arrivé.')],
  ['PAYMENT', text('Their payment did not go through.', "Son paiement n'a pas abouti.")],
];

/**
 * The title is a plain string when it is a client's name, and a Text in both languages for the
 * insurer's work.
 */
type News = Pick<Notification, 'id' | 'type' | 'severity' | 'body' | 'path' | 'created_at'> & {
  readonly title: string | Text;
};

/** The partner's own screen for what a client's news leads to, or for the client. */
function placeOf(portal: string, client: string, path: string | null): string {
  // A path begins with a slash, so the first part is empty and skipped: /policy/p1 gives the kind
  // policy and the id p1, hence /agent/policies/p1 for an agent. A null path or another kind, such
  // as /payments/x, leads to the client's page.
  const [, kind, id] = path?.split('/') ?? [];
  const list = kind === 'policy' ? 'policies' : kind === 'claim' ? 'claims' : null;
  return list && id ? `/${portal}/${list}/${id}` : `/${portal}/clients/${client}`;
}

const newsOfClients = (box: Box, tenantId: string, portal: string): News[] =>
  clientsOf(box, tenantId).flatMap(({ id: client, full_name }) =>
    notifications(box)
      .filter(({ customer_id }) => customer_id === client)
      .flatMap(({ id, type, severity, path, created_at }) => {
        // The first beginning that fits wins, so longer ones must stand before shorter ones in
        // ABOUT_CLIENTS: with POLICY ahead, POLICY_ISSUED would get the general wording. A type
        // that fits none has no body and is dropped.
        const body = ABOUT_CLIENTS.find(([beginning]) => type.startsWith(beginning))?.[1];
        const place = placeOf(portal, client, path);
        return body
          ? { id: `${tenantId}-${id}`, type, severity, created_at, title: full_name, body, path: place }
          : [];
      }),
  );

/**
 * The last but one part of the path to a work item; the keys double as the types of the items.
 */
const DESKS = {
  QUOTE_REQUEST: 'quote-requests',
  REFERRAL: 'referrals',
  ISSUANCE: 'issuance',
  CLAIM: 'claims',
} as const;

/** What waits for the insurer's people. */
function workOfInsurer(box: Box): News[] {
  const ofSahel = <T extends { readonly carrier_id: string }>(records: readonly T[]) =>
    records.filter(({ carrier_id }) => carrier_id === STAFFED);
  // Referrals and issuance cases are tied to the insurer through their proposal, so this map
  // serves both as the filter for them and as the source of the number shown for a case.
  const ownProposals = new Map(
    proposals(box)
      .filter(({ offer }) => offer.carrier_id === STAFFED)
      .map(({ id, proposal_number }) => [id, proposal_number]),
  );
  const work = (id: string, type: keyof typeof DESKS, created_at: string, title: Text, body: Text): News => ({
    id: `work-${id}`,
    type,
    path: `/carrier/${DESKS[type]}/${id}`,
    severity: 'INFO',
    created_at,
    title,
    body,
  });

  // The items stand by kind, quotes first and claims last, and not by time; whoever wants the
  // newest on top has to sort them.
  return [
    ...ofSahel(quoteRequests(box))
      .filter(({ status }) => status === 'REQUESTED')
      .map(({ id, request_number, requested_at }) =>
        work(
          id,
          'QUOTE_REQUEST',
          requested_at,
          text('A quote is waiting for you', 'Un devis vous attend'),
          text(`${request_number}: answer within 24 hours.`, `${request_number} : répondez sous 24 heures.`),
        ),
      ),
    ...referrals(box)
      .filter((referral) => ownProposals.has(referral.proposal_id) && awaitsDecision(box, referral))
      .map(({ id, submitted_at, reason }) =>
        work(
          id,
          'REFERRAL',
          submitted_at,
          text('An application needs a decision', 'Une demande attend une décision'),
          reason,
        ),
      ),
    ...issuanceCases(box)
      .filter(({ proposal_id, status }) => ownProposals.has(proposal_id) && status === 'REQUESTED')
      .map(({ id, submitted_at, proposal_id }) =>
        work(
          id,
          'ISSUANCE',
          submitted_at,
          text('A paid policy is to be issued', 'Un contrat payé est à émettre'),
          text(
            `${ownProposals.get(proposal_id)}: the customer is waiting.`,
            `${ownProposals.get(proposal_id)} : le client attend.`,
          ),
        ),
      ),
    ...ofSahel(claims(box))
      .filter(({ status }) => status === 'SUBMITTED')
      .map(({ id, claim_number, created_at }) =>
        work(
          id,
          'CLAIM',
          created_at,
          text('A new claim has arrived', 'Un nouveau sinistre est arrivé'),
          text(`Acknowledge ${claim_number}.`, `Accusez réception de ${claim_number}.`),
        ),
      ),
  ];
}

/** Partners read about their clients, an insurer's people about their work; the back office has no news. */
export function newsOfWorkspace(box: Box, workspace: WorkspaceMembership): News[] {
  // The answer doubles as the first part of the partner's links, as in /broker/clients/c1.
  const portal = partnerOf(workspace);
  if (portal) return newsOfClients(box, workspace.tenant_id, portal);
  return workspace.role_code.startsWith('CARRIER') ? workOfInsurer(box) : [];
}
