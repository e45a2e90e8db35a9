import { Hono } from 'hono';
import { slice } from '../box';
import { optional, read, text } from '../check';
import { type Env, Refusal } from '../http';
import { paperByNumber } from '../market/papers';
import { riskLabel } from '../market/riskLabel';
import { customerById } from '../people';
import { text as says, spoken } from '../text';
import { issuedFile } from './issuedFiles';

const MINUTE_MS = 60_000;
const MOST_A_MINUTE = 10;

const checks = slice<number[]>('verifications', () => []);

/** "Aminata Ngo Bassa" holds it as "Aminata N. B." */
const shortened = (name: string) => name.replace(/ (\p{L})\S*/gu, ' $1.');

const masked = (value: string) => value.replace(/.(?=.{3})/g, '•');

async function sha256(file: Uint8Array<ArrayBuffer>): Promise<string> {
  const digest = new Uint8Array(await crypto.subtle.digest('SHA-256', file));
  return [...digest].map((byte) => byte.toString(16).padStart(2, '0')).join('');
}

/** Anyone may ask whether a document is genuine; who holds its link sees the names too. */
export const verificationArea = new Hono<Env>().post('/public/verify', async (c) => {
  const { reference, token } = await read(c, { reference: text, token: optional(text) });
  const { box } = c.var;
  const recent = checks(box).filter((at) => at > box.now() - MINUTE_MS);
  if (recent.length >= MOST_A_MINUTE) {
    throw new Refusal(429, 'TOO_MANY_REQUESTS', says('Wait a moment.', 'Patientez un instant.'), undefined, {
      'Retry-After': '30',
    });
  }
  box.state.verifications = [...recent, box.now()];

  const checked_at = box.time();
  const hit = paperByNumber(box, reference);
  if (!hit) return c.json({ data: { status: 'NOT_FOUND', checked_at, document: null } });
  const { paper, policy } = hit;
  const trusted = token === policy.id;
  const holder = customerById(box, policy.customer_id)?.full_name ?? '';
  const early = paper.status === 'VALID' && Date.parse(policy.coverage_starts_at) > box.now();
  return c.json({
    data: {
      status: early ? 'NOT_YET_ACTIVE' : paper.status === 'CANCELLED' ? 'REVOKED' : paper.status,
      product_name: spoken(c, policy.product_name),
      product_class: policy.line_code,
      carrier_name: policy.carrier_name,
      coverage_starts_at: policy.coverage_starts_at,
      coverage_ends_at: policy.coverage_ends_at,
      checked_at,
      document: {
        title_en: paper.title,
        title_fr: paper.title_fr,
        issuer_name: policy.carrier_name,
        issuer_logo_url: policy.carrier_logo_url,
        document_number: trusted ? paper.document_number : null,
        masked_document_number: masked(paper.document_number),
        policy_reference: trusted ? policy.policy_number : masked(policy.policy_number),
        holder: trusted ? shortened(holder) : null,
        vehicle: trusted ? riskLabel(policy.terms_snapshot.risk_facts, c) || null : null,
        issued_at: paper.issued_at,
        valid_from: policy.coverage_starts_at,
        valid_until: policy.coverage_ends_at,
        replaced_by: paper.replaced_by,
        revoked_at: null,
        sha256: await sha256(issuedFile(box, `${paper.id}.pdf`)),
        signature_status: 'VALID',
      },
    },
  });
});
