const withoutSlashes = (address: string) => address.replace(/\/+$/, '');

function isUnder(address: string, base: string): boolean {
  return address === base || address.startsWith(`${base}/`);
}

/** Only what lies under the API's address may see the session's token. */
export function needsBearer(url: string, apiBase: string): boolean {
  const base = withoutSlashes(apiBase);
  // "/../" would lead out of the base again once the address is fetched.
  return base !== '' && isUnder(url, base) && URL.canParse(url) && isUnder(new URL(url).href, base);
}

/** The path to hand to the request function for such an address. */
export function apiPathFor(url: string, apiBase: string): string {
  return url.slice(withoutSlashes(apiBase).length);
}
