/*
 * Makes the files that links in other answers point to: receipts, policy packs and single papers
 * as PDFs, general conditions, and logos as SVG. No file is stored. The name in the link says what
 * to draw, and the content comes from the state of the box at that moment, so it can differ
 * between two downloads. The shared contract lines appear in both the pack and each single paper.
 */
import { Hono } from 'hono';
import type { Box } from '../box';
import { byId, type Env, found, Refusal } from '../http';
import carriers from '../market/carriers.json';
import { papersOf } from '../market/papers';
import { paymentById } from '../market/payments';
import { type Policy, policyById } from '../market/policies';
import { pdf } from '../pdf';
import { directory } from '../seed/institutions';
import { dayOf, francs } from '../text';

/**
 * A time that is not set yet prints as a dash.
 */
const day = (time: string | null) => (time ? dayOf(time) : '-');

/** Like all papers of the country, in both its languages. */
const contract = (policy: Policy) => [
  `Contrat / Policy: ${policy.policy_number}`,
  `Assureur / Insurer: ${policy.carrier_name}`,
  `Produit / Product: ${policy.product_name.fr} / ${policy.product_name.en}`,
  `Objet assuré / Insured: ${policy.insured_object ?? '-'}`,
  `Du / from ${day(policy.coverage_starts_at)} au / to ${day(policy.coverage_ends_at)}`,
  `Prime totale / Total premium: ${francs(policy.premium_minor)}`,
];

export function issuedFile(box: Box, name: string): Uint8Array<ArrayBuffer> {
  // The kind is the run of small letters before the first hyphen and the id is all the rest, so
  // "receipt-payment-7.pdf" gives "receipt" and "payment-7". A name of another form leaves both
  // empty and goes on to the policy lookup.
  const [, kind = '', id = ''] = /^([a-z]+)-(.+)\.pdf$/.exec(name) ?? [];
  // Receipts must be dealt with before the policy lookup below, because their id is that of a
  // payment.
  if (kind === 'receipt') {
    const payment = paymentById(box, id);
    return pdf('Reçu de paiement / Payment receipt', [
      `Référence / Reference: ${payment.provider_reference}`,
      `Montant / Amount: ${francs(payment.amount_minor)}`,
      `Payé par / Paid by: ${payment.payer_phone_e164}`,
      `Date: ${day(payment.updated_at)}`,
    ]);
  }
  const policy = policyById(box, id);
  const papers = papersOf(box, policy);
  if (kind === 'pack') {
    return pdf('Dossier du contrat / Policy file', [
      ...contract(policy),
      '',
      ...papers.map(({ title, title_fr }) => `- ${title_fr} / ${title}`),
    ]);
  }
  // Relies on papersOf giving ids made of the kind, a hyphen and the policy's id; the names of
  // links and the ids of papers have to change together.
  const paper = byId(papers, `${kind}-${id}`);
  return pdf(`${paper.title_fr} / ${paper.title}`, [`N° ${paper.document_number}`, ...contract(policy)]);
}

/** What links in the server's answers point to. They open for whoever holds them, like any signed link. */
export const issuedFilesArea = new Hono<Env>()
  .get('/public/files/:name', (c) => {
    const { box } = c.var;
    // A link without a deadline counts as one that ends at infinity, so it stays open.
    const until = Number(c.req.query('until') ?? Number.POSITIVE_INFINITY);
    if (until <= box.now()) throw new Refusal(403, 'LINK_EXPIRED', 'This link has expired.');
    return c.body(issuedFile(box, c.req.param('name')), 200, { 'Content-Type': 'application/pdf' });
  })
  .get('/public/wordings/:name', (c) => {
    const name = c.req.param('name');
    // Wordings are found by the start of their name: a carrier "insurer-lobe" answers to names
    // that begin with "product-lobe". The first carrier in the list that fits wins.
    const carrier = found(carriers.find(({ id }) => name.startsWith(id.replace('insurer', 'product'))));
    return c.body(pdf('Conditions générales', [carrier.name, '', 'Article 1. Objet du contrat']), 200, {
      'Content-Type': 'application/pdf',
    });
  })
  .get('/public/logos/:name', (c) => {
    const id = c.req.param('name').replace('.svg', '');
    const { initials, color } = byId(directory(c), id);
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><rect width="96" height="96" rx="20" fill="${color}"/><text x="48" y="62" font-family="sans-serif" font-size="40" font-weight="700" fill="#fff" text-anchor="middle">${initials}</text></svg>`;
    return c.body(svg, 200, { 'Content-Type': 'image/svg+xml' });
  });
