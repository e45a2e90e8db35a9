import { noteChange } from '../changes';
import { type ApiRequestOptions, api } from '../request';

/**
 * Writes an address. Every inserted value stays inside its own path segment or query value, also one
 * that came with a link. Dots are escaped twice, because addresses are tidied up on the way and `%2E%2E`
 * still counts as "one level up".
 */
export function path(texts: TemplateStringsArray, ...values: readonly (string | number)[]): string {
  return texts.reduce((address, text, index) => address + segment(String(values[index - 1])) + text);
}

function segment(value: string): string {
  return value === '.' || value === '..' ? value.replaceAll('.', '%252E') : encodeURIComponent(value);
}

type Write = <T>(path: string, body?: unknown, options?: ApiRequestOptions) => Promise<T>;

const write =
  (method: string): Write =>
  async (path, body, options) => {
    try {
      return await api(path, {
        method,
        body: body instanceof FormData ? body : JSON.stringify(body),
        idempotent: true,
        ...options,
      });
    } finally {
      noteChange(path);
    }
  };

/** A write carries an idempotency key of its own unless its options say otherwise. */
export const post = write('POST');
export const put = write('PUT');
export const patch = write('PATCH');
export const remove = write('DELETE');

/** A text without the blanks around it. A member without a text stays out of the body. */
export const trimmed = (text?: string | null) => text?.trim() || undefined;
