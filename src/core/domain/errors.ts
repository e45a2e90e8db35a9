import { copyText } from '@/i18n/copyText';

/** What can be read of an error, wherever it comes from. */
interface ErrorFacts {
  name?: unknown;
  status?: unknown;
  code?: unknown;
  message?: unknown;
  detail?: unknown;
  fields?: unknown;
  meta?: unknown;
}

type Members = Readonly<Record<string, unknown>>;

const members = (value: unknown): Members =>
  typeof value === 'object' && value !== null ? (value as Members) : {};
const facts = (error: unknown): ErrorFacts => members(error);
const textOf = (value: unknown): string | null => (typeof value === 'string' && value ? value : null);

/** The insurer has not set up the chosen mobile-money operator. */
export function isProviderNotConfigured(error: unknown): boolean {
  const { status, code, message, fields } = facts(error);
  if (status === 422 && 'provider' in members(fields)) return true;
  if (/PROVIDER_NOT_CONFIGURED|PAYMENT_PROVIDER_UNAVAILABLE/i.test(String(code ?? ''))) return true;
  return (
    (status === 422 || status === 503) &&
    /provider.*not\s+(configured|available)|not\s+configured/i.test(String(message ?? ''))
  );
}

export function providerErrorMessage(error: unknown): string | null {
  const { fields, message } = facts(error);
  const { provider } = members(fields);
  return textOf(Array.isArray(provider) && provider[0]) ?? textOf(message);
}

export function isNotFound(error: unknown): boolean {
  return facts(error).status === 404;
}

/** The text to show for an error. An `ApiError` brings it along in the person's language. */
export function errorMessage(error: unknown, fallback: string, language?: string): string {
  const { name, message } = facts(error);
  const text = textOf(message);
  if (name === 'ApiError' && text) return text;
  return isNotFound(error) ? copyText(language, 'errNotFound') : (text ?? fallback);
}

const UUID = /[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}/i;

/** The asset that already exists, when the server refuses a new one as a duplicate. */
export function duplicateAssetId(error: unknown): string | null {
  const { status, meta, detail, message, fields } = facts(error);
  if (status !== 409) return null;
  const { existing_asset_id, existing_id } = members(meta);
  const candidates = [
    existing_asset_id ?? existing_id,
    detail,
    message,
    ...Object.values(members(fields)).flat(),
  ];
  for (const candidate of candidates) {
    const id = typeof candidate === 'string' && UUID.exec(candidate)?.[0];
    if (id) return id;
  }
  return null;
}
