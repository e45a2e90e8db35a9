/*
 * Holds the words and severity of the notice a customer gets when a claim changes status, in
 * English and French. moveTo in claims.ts picks the entry by the new status and hands its three
 * parts to notify. DRAFT has no entry, and moveTo's parameter type leaves that status out to
 * match. Because the table is checked with satisfies, its exact keys stay known to the compiler,
 * so a lookup with a status that has no news can be caught when compiling.
 */
import { type Text, text } from '../text';
import type { Notification } from './notifications';

/**
 * The order matters, because moveTo unpacks the entry by position. Title and body have the same
 * type, so swapping them would still compile and the customer would read the body as the headline.
 */
type ClaimNews = readonly [Notification['severity'], title: Text, body: Text];

/** What the customer hears when a claim reaches a status. */
export const CLAIM_NEWS = {
  SUBMITTED: [
    'INFO',
    text('Your claim has been sent', 'Votre sinistre est déclaré'),
    text('The insurer will confirm that it has it.', "L'assureur en accusera réception."),
  ],
  ACKNOWLEDGED: [
    'INFO',
    text('The insurer has your claim', "L'assureur a reçu votre sinistre"),
    text('It is being looked at now.', "Il est en cours d'examen."),
  ],
  EVIDENCE_PENDING: [
    'WARNING',
    text('Your insurer needs something from you', 'Votre assureur attend une pièce'),
    text('Open your claim to see what is missing.', 'Ouvrez votre sinistre pour voir ce qui manque.'),
  ],
  ASSESSMENT: [
    'INFO',
    text('An expert will see the damage', 'Un expert va constater les dégâts'),
    text('See when and where in your claim.', 'Voyez quand et où dans votre sinistre.'),
  ],
  CARRIER_REVIEW: [
    'INFO',
    text('Your claim is about to be decided', 'Votre sinistre va être tranché'),
    text('The insurer has all it needs.', "L'assureur a tout ce qu'il lui faut."),
  ],
  APPROVED: [
    'SUCCESS',
    text('Your claim is approved', 'Votre sinistre est accepté'),
    text('Look at the settlement offer.', "Consultez l'offre de règlement."),
  ],
  PARTIALLY_APPROVED: [
    'WARNING',
    text('Your claim is partly approved', 'Votre sinistre est accepté en partie'),
    text('Look at the offer, or contest the decision.', "Consultez l'offre, ou contestez la décision."),
  ],
  DECLINED: [
    'WARNING',
    text('Your claim was declined', 'Votre sinistre a été refusé'),
    text('You can contest the decision.', 'Vous pouvez contester la décision.'),
  ],
  DISPUTED: [
    'INFO',
    text('Your claim is looked at again', 'Votre sinistre est réexaminé'),
    text('The first decision stays on record.', 'La première décision reste au dossier.'),
  ],
  PAYMENT_PENDING: [
    'INFO',
    text('Your settlement is on its way', 'Votre règlement est en route'),
    text('It goes to your mobile money account.', 'Il arrive sur votre compte Mobile Money.'),
  ],
  PAID: [
    'SUCCESS',
    text('Your claim has been paid', 'Votre sinistre a été réglé'),
    text('The money is in your account.', "L'argent est sur votre compte."),
  ],
  CLOSED: [
    'INFO',
    text('Your claim is closed', 'Votre sinistre est clos'),
    text('Nothing more to do.', "Vous n'avez plus rien à faire."),
  ],
} satisfies Record<string, ClaimNews>;
