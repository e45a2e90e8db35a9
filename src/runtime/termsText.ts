/** The terms stand in English in both languages until lawyers have settled them. */
export const TERMS_VERSION = '2026-01-01';

/**
 * Joined with a space into one paragraph, so each entry has to be a whole sentence with its own
 * full stop. It is kept apart from the sections in TERMS, so a screen that shows only those
 * doesn't show this notice.
 */
export const TERMS_DRAFT = [
  'This text is a placeholder that has not been reviewed by legal counsel.',
  'The final terms will be published before general release.',
].join(' ');

/**
 * The sections in reading order. The last one speaks of the contacts below, so it has to stay at
 * the end, and whatever shows the list must put the contacts right after it. Title and text are
 * plain strings, not pairs of languages, so they bypass translation. TERMS_VERSION is a constant
 * of its own: changing a text here does not change it.
 */
export const TERMS: readonly { readonly title: string; readonly text: string }[] = [
  {
    title: 'Who operates Velmora',
    text: 'Velmora is an insurance marketplace in Cameroon. Velmora is not itself an insurer: cover is provided by the insurer named on your policy, under the insurance code and the rules that apply to that insurer.',
  },
  {
    title: 'Your account',
    text: 'You sign in with your Cameroonian mobile number and a password, or with a one-time code sent by WhatsApp or SMS. An e-mail address is optional. Keep your password and codes secret, share them with nobody, and make sure that the information you give is accurate and up to date.',
  },
  {
    title: 'Quotes, policies and payments',
    text: 'A quote is indicative until it has been accepted and paid. Premiums are collected on behalf of the insurer. Where a summary in the app differs from your policy documents, the policy documents prevail.',
  },
  {
    title: 'Claims',
    text: 'Claims are decided by the insurer. Velmora helps you to submit evidence and to follow the progress of your claim.',
  },
  {
    title: 'Partners',
    text: 'Insurers, brokers and agents join Velmora by invitation, after their licence has been verified.',
  },
  {
    title: 'Privacy',
    text: 'Velmora processes your identity, contact, policy, payment and claim data to provide the services that you ask for, in accordance with the Cameroonian law on the protection of personal data. It is passed on to the insurers, intermediaries and payment providers involved in your cover. You may ask to see or correct your data. Public certificate verification shows only what is needed to confirm that a certificate is valid.',
  },
  {
    title: 'Contact',
    text: 'For support, or to make a complaint, reach us through any of the contacts below.',
  },
];
