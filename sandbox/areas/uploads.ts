import { Hono } from 'hono';
import { slice } from '../box';
import { number, oneOf, read, text } from '../check';
import { byId, type Call, type Env, Refusal } from '../http';

const MOST_CHARACTERS = 2_000_000;

/** A large file on its way in pieces. Only their sizes are kept. */
interface Upload {
  readonly id: string;
  readonly user_id: string;
  readonly mime_type: string;
  readonly total_chunks: number;
  readonly size_bytes: number;
  readonly chunks: Record<string, number>;
  status: 'OPEN' | 'READY' | 'ATTACHED';
}

const uploads = slice<Upload[]>('uploads', () => []);

const own = (c: Call, id: string | undefined) =>
  byId(
    uploads(c.var.box).filter(({ user_id }) => user_id === c.var.user.id),
    id,
    'Upload',
  );

function refuseUnless(upload: Upload, status: Upload['status']): void {
  if (upload.status === status) return;
  throw new Refusal(409, 'UPLOAD_STATE', `The upload is ${upload.status}, not ${status}.`);
}

/** Gives a complete file to the one record that asks for it. */
export function takeUpload(c: Call, id: string): Upload {
  const upload = own(c, id);
  refuseUnless(upload, 'READY');
  upload.status = 'ATTACHED';
  return upload;
}

export const uploadsArea = new Hono<Env>()
  .post('/mobile/uploads', async (c) => {
    const { mime_type, total_chunks, total_size_bytes } = await read(c, {
      resource_type: oneOf('CLAIM_EVIDENCE'),
      mime_type: text,
      total_chunks: number,
      total_size_bytes: number,
    });
    const { box, user } = c.var;
    const id = box.id('upload');
    uploads(box).push({
      id,
      user_id: user.id,
      mime_type,
      total_chunks,
      size_bytes: total_size_bytes,
      chunks: {},
      status: 'OPEN',
    });
    return c.json({ data: { id, status: 'OPEN' } }, 201);
  })
  .put('/mobile/uploads/:id/chunks/:index', async (c) => {
    const upload = own(c, c.req.param('id'));
    refuseUnless(upload, 'OPEN');
    const { data } = await read(c, { data: (value) => String(value ?? '') });
    const index = Number(c.req.param('index'));
    if (!(index >= 0 && index < upload.total_chunks) || data.length > MOST_CHARACTERS) {
      throw new Refusal(422, 'VALIDATION_FAILED', 'This piece does not belong to the file.');
    }
    upload.chunks[index] = data.length;
    return c.json({ data: { id: upload.id, status: upload.status } });
  })
  .post('/mobile/uploads/:id/finalize', (c) => {
    const upload = own(c, c.req.param('id'));
    refuseUnless(upload, 'OPEN');
    if (Object.keys(upload.chunks).length < upload.total_chunks) {
      throw new Refusal(409, 'UPLOAD_INCOMPLETE', 'Pieces of this file are missing.');
    }
    upload.status = 'READY';
    return c.json({ data: { id: upload.id, status: upload.status } });
  });
