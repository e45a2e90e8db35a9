import { Hono } from 'hono';
import type { Box } from '../box';
import { type Env, notFound } from '../http';
import { paymentById } from '../market/payments';
import { policyById } from '../market/policies';
import { pdf } from '../pdf';

const day = (time: string | null) => (time ? time.slice(0, 10).split('-').reverse().join('/') : '-');
const francs = (minor: number) => `${String(minor / 100).replace(/\B(?=(\d{3})+$)/g, ' ')} FCFA`;

function certificate(box: Box, id: string) {
  const policy = policyById(box, id);
  return pdf('Attestation d’assurance', [
    `N° ${policy.certificate_number}`,
    `Police : ${policy.policy_number}`,
    `Assureur : ${policy.carrier_name}`,
    `Produit : ${policy.product_name}`,
    `Objet assuré : ${policy.insured_object ?? '-'}`,
    `Garantie du ${day(policy.coverage_starts_at)} au ${day(policy.coverage_ends_at)}`,
  ]);
}

function receipt(box: Box, id: string) {
  const payment = paymentById(box, id);
  return pdf('Reçu de paiement', [
    `Référence : ${payment.provider_reference}`,
    `Montant : ${francs(payment.amount_minor)}`,
    `Payé par : ${payment.payer_phone_e164}`,
    `Date : ${day(payment.updated_at)}`,
  ]);
}

const FILES: Readonly<Record<string, (box: Box, id: string) => Uint8Array<ArrayBuffer>>> = {
  certificate,
  receipt,
};

/** What download links point to. They are open to whoever holds them, like any signed link. */
export const issuedFilesArea = new Hono<Env>().get('/public/files/:name', (c) => {
  const [, kind = '', id = ''] = /^([a-z]+)-(.+)\.pdf$/.exec(c.req.param('name')) ?? [];
  const file = FILES[kind]?.(c.var.box, id);
  if (!file) throw notFound('File');
  return c.body(file, 200, { 'Content-Type': 'application/pdf' });
});
