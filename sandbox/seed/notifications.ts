/*
 * Builds one customer's notifications in English and French, newest first. Entries go through
 * news, either directly or by way of paid and issued, which fill in the wording and the link for
 * the two messages that recur. Ages count in hours, not in days as in the other seeds. The order
 * is that of the array itself, since nothing here sorts it, so a new entry belongs where its age
 * puts it.
 */
import type { Notification } from '../market/notifications';
import { type Text, text } from '../text';

/**
 * Takes the visible fields from Notification and puts a relative age in place of a fixed time.
 */
type Seed = Pick<Notification, 'type' | 'severity' | 'title' | 'body' | 'path' | 'read'> & {
  /**
   * Rises from the top of the list to its end, from 0.4 to 5_040, which is 210 days.
   */
  readonly hoursAgo: number;
};

/**
 * The arguments come in the order age, type, severity, path, title, body. The severity is checked
 * against Notification, but type is any string, so a misspelt one still compiles. A null path
 * means the entry names no page, as for the sign-in warning and the tip. Leaving out read gives an
 * unread entry; whoever adds one must also keep the count in the comment on the list true.
 */
const news = (
  hoursAgo: number,
  type: string,
  severity: Notification['severity'],
  path: string | null,
  title: Text,
  body: Text,
  read = false,
): Seed => ({ hoursAgo, type, severity, path, title, body, read });

/**
 * The name ends the payment's id, so 'flat' links to /payments/payment-flat and has to match a
 * seeded payment. The product stands in the middle of the sentence and is picked per language:
 * "Your payment for Sahel Home has arrived." The closing true marks it as read, so this helper
 * does not suit a fresh, unread payment.
 */
const paid = (hoursAgo: number, name: string, product: Text) =>
  news(
    hoursAgo,
    'PAYMENT_SUCCEEDED',
    'SUCCESS',
    `/payments/payment-${name}`,
    text('Payment received', 'Paiement reçu'),
    text(`Your payment for ${product.en} has arrived.`, `Votre paiement pour ${product.fr} est bien arrivé.`),
    true,
  );

/**
 * Works like paid, but links to the policy and opens the sentence with the product, which
 * therefore needs its capital letter. Where both messages exist for one name, the payment is an
 * hour older: 'dakar' is paid at 1_921 and issued at 1_920, so the issue stands above the payment
 * in a list that runs newest first.
 */
const issued = (hoursAgo: number, name: string, product: Text) =>
  news(
    hoursAgo,
    'POLICY_ISSUED',
    'SUCCESS',
    `/policy/policy-${name}`,
    text('Your policy is ready', 'Votre contrat est prêt'),
    text(`${product.en} now protects you.`, `${product.fr} vous protège désormais.`),
    true,
  );

/** Twelve unread ones, then thirteen that she has seen. */
export const AMINATA_NEWS: readonly Seed[] = [
  news(
    0.4,
    'PAYMENT_FAILED',
    'CRITICAL',
    '/payments/payment-abidjan',
    text('Your payment did not go through', "Votre paiement n'a pas abouti"),
    text(
      'Nothing was taken from your wallet. You can try again.',
      "Rien n'a été prélevé. Vous pouvez réessayer.",
    ),
  ),
  news(
    3,
    'CLAIM_EVIDENCE_REQUESTED',
    'WARNING',
    '/claim/claim-bumper',
    text('Your insurer needs a photo', "Votre assureur a besoin d'une photo"),
    text('Add photos of the damage to your claim.', 'Ajoutez des photos des dégâts à votre sinistre.'),
  ),
  news(
    6,
    'POLICY_EXPIRING',
    'WARNING',
    '/policy/policy-villa',
    text('Your home cover ends soon', 'Votre assurance habitation se termine bientôt'),
    text('20 days left. Renew to stay covered.', 'Plus que 20 jours. Renouvelez pour rester couverte.'),
  ),
  news(
    9,
    'QUOTE_OFFERED',
    'INFO',
    '/quotes/quote-yaris',
    text('Three offers for your Yaris', 'Trois offres pour votre Yaris'),
    text('Compare them before tomorrow evening.', 'Comparez-les avant demain soir.'),
  ),
  news(
    20,
    'SECURITY',
    'CRITICAL',
    null,
    text('New sign-in to your account', 'Nouvelle connexion à votre compte'),
    text('Was it you? If not, change your password.', 'Était-ce vous ? Sinon, changez votre mot de passe.'),
  ),
  news(
    26,
    'PROPOSAL_QUESTIONS',
    'INFO',
    '/proposals/proposal-prado',
    text('The insurer has questions', "L'assureur a des questions"),
    text('Answer them to continue with your Prado.', 'Répondez-y pour continuer avec votre Prado.'),
  ),
  news(
    30,
    'PREMIUM_DUE',
    'WARNING',
    '/policy/policy-accident',
    text('A premium is waiting', 'Une prime est en attente'),
    text('Approve the prompt on your phone.', 'Validez la demande sur votre téléphone.'),
  ),
  news(
    52,
    'KYC_INFORMATION',
    'WARNING',
    '/onboarding/kyc',
    text('Your identity check is not complete', "Votre vérification d'identité est incomplète"),
    text('A proof of address is missing.', 'Il manque un justificatif de domicile.'),
  ),
  news(
    75,
    'CLAIM_ASSESSMENT',
    'INFO',
    '/claim/claim-windscreen',
    text('An expert will call you', 'Un expert va vous appeler'),
    text(
      'Your windscreen claim is being assessed.',
      "Votre sinistre bris de glace est en cours d'expertise.",
    ),
  ),
  news(
    99,
    'POLICY_ENDORSEMENT',
    'INFO',
    '/policy/policy-rav4',
    text('A change to your policy', 'Une modification de votre contrat'),
    text('Your RAV4 endorsement awaits a signature.', "L'avenant de votre RAV4 attend une signature."),
  ),
  news(
    130,
    'TIP',
    'INFO',
    null,
    text('Good to know', 'Bon à savoir'),
    text(
      'Keep your certificate on your phone: it works offline.',
      "Gardez votre attestation sur le téléphone : elle s'ouvre hors ligne.",
    ),
  ),
  news(
    160,
    'POLICY_SUSPENDED',
    'CRITICAL',
    '/policy/policy-hilux',
    text('Your Hilux is not covered', "Votre Hilux n'est plus couvert"),
    text(
      'The policy is suspended. Contact your insurer.',
      'Le contrat est suspendu. Contactez votre assureur.',
    ),
  ),
  paid(200, 'flat', text('Sahel Home', 'Sahel Habitation')),
  news(
    400,
    'CLAIM_PAID',
    'SUCCESS',
    '/claim/claim-water',
    text('Your claim has been paid', 'Votre sinistre a été réglé'),
    text('185,000 FCFA are on their way.', '185 000 FCFA sont en route.'),
    true,
  ),
  issued(1_920, 'dakar', text('Sahel Travel', 'Sahel Voyage')),
  paid(1_921, 'dakar', text('Sahel Travel', 'Sahel Voyage')),
  issued(2_160, 'family', text('Lobé Health', 'Lobé Santé')),
  paid(2_161, 'family', text('Lobé Health', 'Lobé Santé')),
  issued(2_880, 'future', text('Noun Life', 'Noun Avenir')),
  paid(2_881, 'future', text('Noun Life', 'Noun Avenir')),
  issued(3_960, 'corolla', text('Sahel Motor', 'Sahel Auto')),
  paid(3_961, 'corolla', text('Sahel Motor', 'Sahel Auto')),
  issued(4_800, 'rav4', text('Noun Motor', 'Noun Auto')),
  paid(4_801, 'rav4', text('Noun Motor', 'Noun Auto')),
  issued(5_040, 'shop', text('Sahel Business', 'Sahel Entreprise')),
];
