const ORIGIN = /^[^/]*:\/\/[^/]*(?=\/)/;
const API_BASE = /^\/api\/v1(?=\/)/;

/**
 * The path that a schema means, under the app's own API. Addresses of other hosts lose their host, so that no
 * schema can send the user's token elsewhere.
 */
export function apiPath(address: string): string {
  const path = address.replace(ORIGIN, '').replace(API_BASE, '');
  return path.startsWith('/') ? path : `/${path}`;
}
