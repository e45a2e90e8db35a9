import { Hono } from 'hono';
import { slice } from '../box';
import { oneOf, read, text } from '../check';
import { type Call, type Env, found } from '../http';

export interface StoredDocument {
  readonly id: string;
  readonly user_id: string;
  readonly category: string;
  readonly mime_type: string;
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

export const documentsArea = new Hono<Env>().post('/mobile/documents', async (c) => {
  const { category, mime_type } = await read(c, {
    category: text,
    mime_type: oneOf(...FILE_TYPES),
    file_base64: text,
  });
  const { box, user } = c.var;
  const document = {
    id: box.id('document'),
    user_id: user.id,
    category,
    mime_type,
    uploaded_at: box.time(),
  };
  storedDocuments(box).push(document);
  return c.json({ data: { id: document.id, category, status: 'UPLOADED' } }, 201);
});
