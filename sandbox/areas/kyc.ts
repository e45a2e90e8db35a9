/*
 * Lets a person view and complete the identity file: add a number, attach uploaded documents, then
 * submit the whole. The changes themselves are made in the identity module; the routes here check
 * the request and turn the result into an answer. A document has to be uploaded through the
 * documents area first, since only its id is sent here.
 */
import { Hono } from 'hono';
import { nullable, oneOf, optional, read, text } from '../check';
import type { Call, Env } from '../http';
import {
  addDocument,
  addNumber,
  identityFile,
  NUMBER_TYPES,
  PURPOSES,
  submitIdentity,
} from '../market/identity';
import { profileOf } from '../market/profiles';
import { spoken } from '../text';
import { storedDocument } from './documents';

/**
 * Joins the identity file with the user's name and the profile. Profile fields that are not set
 * become null, and the national number is shown only as its masked value.
 */
function shown(c: Call) {
  const { box, user } = c.var;
  const { submission, ...file } = identityFile(box, user);
  const { date_of_birth = null, city = null } = profileOf(box, user);
  return {
    ...file,
    legal_name: user.full_name,
    date_of_birth,
    city,
    national_id_number: file.identifiers.find(({ type }) => type === 'NATIONAL_ID')?.masked_value ?? null,
    submission: submission && told(c, submission),
  };
}

type Submission = NonNullable<ReturnType<typeof identityFile>['submission']>;

/**
 * The bilingual remark is taken out and told in the caller's language as remediation_reason;
 * without a remark that field stays empty.
 */
function told(c: Call, { remark, ...submission }: Submission) {
  return { ...submission, remediation_reason: remark && spoken(c, remark), notes: null };
}

export const kycArea = new Hono<Env>()
  .get('/mobile/kyc/profile', (c) => c.json({ data: shown(c) }))
  .patch('/mobile/kyc/profile', async (c) => {
    const { type, number } = await read(c, {
      type: oneOf(...NUMBER_TYPES),
      number: text,
      expires_on: optional(nullable(text)),
    });
    addNumber(c.var.box, c.var.user, type, number);
    return c.json({ data: shown(c) });
  })
  .post('/mobile/kyc/documents', async (c) => {
    const { document_id, purpose } = await read(c, { document_id: text, purpose: oneOf(...PURPOSES) });
    // Looked up among the caller's own uploads before anything is attached, so nobody can attach
    // another person's document.
    const { id } = storedDocument(c, document_id);
    addDocument(c.var.box, c.var.user, id, purpose);
    return c.json({ data: { id, purpose, scan_status: 'PENDING' } }, 201);
  })
  .post('/mobile/kyc/submission', async (c) => {
    await read(c, { notes: optional(nullable(text)) });
    submitIdentity(c.var.box, c.var.user);
    return c.json({ data: shown(c).submission });
  });
