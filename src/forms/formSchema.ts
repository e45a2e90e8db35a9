/*
 * Loads the description of a form and keeps copies for when the server gives none. A fresh answer
 * is normalized, held in memory and written to the phone; if the call fails or the answer is
 * unusable, the copy in memory is tried first and then the stored one. What is stored is the
 * normalized schema, so it is not normalized again when read.
 */
import { path } from '@/core/api/calls';
import { isRecord, numberOf, parseJson, textOf, unwrapped } from '@/core/domain/json';
import { api } from '@/core/request';
import { plainItems } from '@/platform/plainItems';
import { apiPath } from './apiPath';
import { normalizeRiskSchema, type SchemaStep } from './riskSchema';

/**
 * Copies are found only under this prefix: with another one, those already on a phone would be
 * missed.
 */
const ITEM = 'velmora.forms.';
const SUBMIT_TO = /^(GET|POST|PUT|PATCH|DELETE)\s+(\S+)$/i;

/** A form that the server describes. */
export interface FormSchema {
  readonly form: string;
  readonly version: number;
  readonly submitTo: SubmitTarget | null;
  readonly steps: readonly SchemaStep[];
}

export interface SubmitTarget {
  readonly method: string;
  readonly path: string;
}

const held = new Map<string, FormSchema>();

/** The form as it was last seen in this run; it can be drawn while the fresh one is on its way. */
export const heldFormSchema = (form: string): FormSchema | undefined => held.get(form);

/** The server's form, else the last one that the phone has seen. */
export async function loadFormSchema(form: string): Promise<FormSchema> {
  try {
    const answer = await api(path`/forms/${form}`, { anonymous: true, envelope: true, timeoutMs: 10000 });
    const schema = normalizeFormSchema(answer, form);
    // Thrown inside the try, so that an unusable answer falls back to a copy just as a failed call
    // does.
    if (!schema) throw new Error('Unusable form schema');
    held.set(form, schema);
    // Not awaited, and a failure is ignored: the form can be used even if the phone cannot store
    // it.
    plainItems.set(ITEM + form, JSON.stringify(schema)).catch(() => {});
    return schema;
  } catch (error) {
    const copy = held.get(form) ?? (await storedSchema(form));
    if (copy) return copy;
    throw error;
  }
}

export function normalizeFormSchema(answer: unknown, form: string): FormSchema | null {
  const schema = normalizeRiskSchema(answer, form);
  if (!schema) return null;
  const document = unwrapped(answer);
  return {
    form: textOf(document.form) ?? form,
    version: numberOf(document.version) ?? 1,
    submitTo: parseSubmitTo(document.submit_to),
    steps: schema.steps,
  };
}

/** Reads "POST /claims". */
export function parseSubmitTo(value: unknown): SubmitTarget | null {
  // Without a match both parts are undefined, which gives null: "POST" alone has no address.
  const [, method, address] = SUBMIT_TO.exec(textOf(value)?.trim() ?? '') ?? [];
  return method && address ? { method: method.toUpperCase(), path: apiPath(address) } : null;
}

async function storedSchema(form: string): Promise<FormSchema | null> {
  const text = await plainItems.get(ITEM + form).catch(() => null);
  const schema = parseJson(text ?? '');
  return isRecord(schema) && Array.isArray(schema.steps) ? (schema as unknown as FormSchema) : null;
}
