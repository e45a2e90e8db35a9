import { copyText } from '@/i18n/copyText';
import { SpokenError } from '../apiError';
import { filledText, recordOf } from './json';

/** The insurer has not set up the chosen mobile-money operator. */
export function isProviderNotConfigured(error: unknown): boolean {
  const { status, code, message, fields } = recordOf(error);
  if (status === 422 && 'provider' in recordOf(fields)) return true;
  if (/PROVIDER_NOT_CONFIGURED|PAYMENT_PROVIDER_UNAVAILABLE/i.test(String(code ?? ''))) return true;
  return (
    (status === 422 || status === 503) &&
    /provider.*not\s+(configured|available)|not\s+configured/i.test(String(message ?? ''))
  );
}

export function providerErrorMessage(error: unknown): string | null {
  const { fields, message } = recordOf(error);
  const { provider } = recordOf(fields);
  return filledText(Array.isArray(provider) && provider[0]) ?? filledText(message) ?? null;
}

export function isNotFound(error: unknown): boolean {
  return recordOf(error).status === 404;
}

/** For `catch`, where a record may not exist: to hear so is no failure. */
export function orNone(error: unknown): null {
  if (isNotFound(error)) return null;
  throw error;
}

/** For `catch`, where a list may be closed to the person: they go on without it. One that only failed is not known. */
export function orClosed(error: unknown): [] {
  if (recordOf(error).status === 403) return [];
  throw error;
}

/** The text to show for an error: its own, if that was written for people. */
export function errorMessage(error: unknown, fallback: string, language?: string): string {
  const own = error instanceof SpokenError && error.message;
  return own || (isNotFound(error) ? copyText(language, 'errNotFound') : fallback);
}

const UUID = /[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}/i;

/** The asset that already exists, when the server refuses a new one as a duplicate. */
export function duplicateAssetId(error: unknown): string | null {
  const { status, meta, detail, message, fields } = recordOf(error);
  if (status !== 409) return null;
  const { existing_asset_id, existing_id } = recordOf(meta);
  const candidates = [
    existing_asset_id ?? existing_id,
    detail,
    message,
    ...Object.values(fields ?? {}).flat(),
  ];
  for (const candidate of candidates) {
    const id = typeof candidate === 'string' && UUID.exec(candidate)?.[0];
    if (id) return id;
  }
  return null;
}
