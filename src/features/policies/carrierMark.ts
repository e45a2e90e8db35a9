import type { InstitutionRecord } from '@/core/api/institutions';
import { initialsOf } from '@/ui/art/initialsOf';
import { institutionLogo } from '@/ui/art/institutionLogo';

type Text = string | null | undefined;

export interface CarrierMark {
  name: string | null;
  logoUrl: string | null;
  /** Never empty. */
  initials: string;
}

/** How to show the insurer of a policy or claim. What the record says itself wins over the register. */
export function carrierMark(
  insurers: readonly InstitutionRecord[],
  id: Text,
  own: { name?: Text; logoUrl?: Text },
): CarrierMark {
  const insurer = id ? insurers.find((record) => record.id === id) : undefined;
  const name = own.name?.trim() || insurer?.short_name || insurer?.name || null;
  return {
    name,
    logoUrl: own.logoUrl || institutionLogo(insurer),
    initials: insurer?.initials || (name ? initialsOf(name) : '•'),
  };
}
