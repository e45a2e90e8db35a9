interface WithLogo {
  logo_url?: string | null;
  logo?: string | null;
}

export function institutionLogo(record: WithLogo | null | undefined): string | null {
  return record?.logo_url ?? record?.logo ?? null;
}

/** How to show an entry of the register in an `InstitutionMark`. */
export const markOf = (entry: WithLogo & { name: string; initials?: string | null }) => ({
  logoUrl: institutionLogo(entry),
  name: entry.name,
  initials: entry.initials,
});

/** A logo is only ever asked for over https. */
export function isLogoAddress(url: string | null | undefined): url is string {
  return /^https:\/\//i.test(url ?? '');
}
