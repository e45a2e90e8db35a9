/** The value when it is a web address, else null: no other scheme from the server is ever opened. */
export function openableUrl(value: unknown): string | null {
  return typeof value === 'string' && /^https?:\/\//.test(value) ? value : null;
}
