interface WithLogo {
  logo_url?: string | null;
  logo?: string | null;
}

export function institutionLogo(record: WithLogo | null | undefined): string | null {
  return record?.logo_url ?? record?.logo ?? null;
}

/** A logo is only ever asked for over https. */
export function isLogoAddress(url: string | null | undefined): url is string {
  return /^https:\/\//i.test(url ?? '');
}
