/*
 * Serves the papers of a person's policies and takes in files that the person uploads. The two are
 * kept apart: papers are derived from the policies on each request, while uploads are pushed to a
 * list in the box. The GET route and the access route look only among the papers, and other areas
 * reach an upload through storedDocument, which also checks its owner.
 */
import { Hono } from 'hono';
import { slice } from '../box';
import { oneOf, read, text } from '../check';
import { type Call, type Env, found } from '../http';
import { mine } from '../market/mine';
import { papersOf } from '../market/papers';
import { policies } from '../market/policies';
import { spoken } from '../text';

export interface StoredDocument {
  readonly id: string;
  readonly user_id: string;
  readonly category: string;
  readonly mime_type: string;
  readonly size_bytes: number;
  readonly uploaded_at: string;
}

export const storedDocuments = slice<StoredDocument[]>('documents', () => []);

/** A file that this person sent before. */
export const storedDocument = (c: Call, id: string): StoredDocument =>
  found(
    storedDocuments(c.var.box).find((document) => document.id === id && document.user_id === c.var.user.id),
    'Document',
  );

const FILE_TYPES = ['image/jpeg', 'image/png', 'application/pdf'] as const;

/** The papers of this person's policies. */
function papers(c: Call) {
  const { box } = c.var;
  return mine(c, policies(box)).flatMap((policy) =>
    papersOf(box, policy).map((paper) => ({
      file: paper.download_url,
      told: {
        id: paper.id,
        label: spoken(c, { en: paper.title, fr: paper.title_fr }),
        status: paper.status,
        share_reference: paper.document_number,
        issued_at: paper.issued_at,
        expires_at: policy.coverage_ends_at,
      },
    })),
  );
}

/**
 * Searches only what papers gives for this caller, so an id from outside that set is treated like
 * one that does not exist.
 */
const asked = (c: Call) =>
  found(
    papers(c).find(({ told }) => told.id === c.req.param('id')),
    'Document',
  );

/**
 * Five minutes in milliseconds: 5 * 60 * 1000.
 */
const LINK_MS = 300_000;

export const documentsArea = new Hono<Env>()
  .get('/mobile/documents/:id', (c) => c.json({ data: asked(c).told }))
  .post('/mobile/documents/:id/access', (c) => {
    const { file, told } = asked(c);
    const { label, share_reference } = told;
    const { box } = c.var;
    // The deadline in the link and the expires_at of the answer both come from LINK_MS, so that
    // the client is told the same time that the link carries.
    const signed_url = `${file}?until=${box.now() + LINK_MS}`;
    return c.json({ data: { signed_url, label, share_reference, expires_at: box.time(LINK_MS) } });
  })
  .post('/mobile/documents', async (c) => {
    const { category, mime_type, file_base64 } = await read(c, {
      category: text,
      mime_type: oneOf(...FILE_TYPES),
      file_base64: text,
    });
    const { box, user } = c.var;
    // Only this record is kept, not the content. Four base64 characters stand for three bytes, so
    // a text of 8 characters counts as floor(24 / 4) = 6 bytes, with padding counted as data.
    const document = {
      id: box.id('document'),
      user_id: user.id,
      category,
      mime_type,
      size_bytes: Math.floor((file_base64.length * 3) / 4),
      uploaded_at: box.time(),
    };
    storedDocuments(box).push(document);
    return c.json({ data: { id: document.id, category, status: 'UPLOADED' } }, 201);
  });
