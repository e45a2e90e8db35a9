import type { InstitutionRecord } from '@/core/api/institutions';
import { initialsOf } from '@/ui/art/initialsOf';
import { institutionLogo, isLogoAddress } from '@/ui/art/institutionLogo';
import { useInsurerDirectory } from './insurerDirectory';

type Text = string | null | undefined;

interface WithLogo {
  logo_url?: Text;
  logo?: Text;
}

/** What tells the insurer of an offer, a policy, a payment or a claim. */
interface Insured extends WithLogo {
  carrier_id?: Text;
  carrier_name?: Text;
  carrier_logo_url?: Text;
  carrier?: (WithLogo & { id?: Text; party?: (WithLogo & { display_name?: Text }) | null }) | null;
}

/** Goes onto an `InstitutionMark`. */
export interface InsurerMark {
  readonly name: string | null;
  readonly logoUrl: string | null;
  /** Never empty. */
  readonly initials: string;
}

const idOf = ({ carrier_id, carrier }: Insured) => carrier_id || carrier?.id;
const nameOf = ({ carrier_name, carrier }: Insured) =>
  (carrier_name || carrier?.party?.display_name)?.trim() || null;

/** An address that is not https is never used, and nothing behind it is tried. */
function ownLogo({ carrier_logo_url, carrier, ...record }: Insured): string | null {
  const own = carrier_logo_url ?? institutionLogo(record);
  const carriers = institutionLogo(carrier) ?? institutionLogo(carrier?.party);
  return [own, carriers].find(isLogoAddress) ?? null;
}

function findInsurers(insurers: readonly InstitutionRecord[], record: Insured): InstitutionRecord[] {
  const [id, name] = [idOf(record), nameOf(record)?.toLowerCase()];
  const isNamed = (other: Text) => Boolean(name) && other?.trim().toLowerCase() === name;
  const found = [
    id ? insurers.find((insurer) => insurer.id === id) : undefined,
    insurers.find((insurer) => isNamed(insurer.name) || isNamed(insurer.short_name)),
  ];
  return found.filter((insurer) => insurer !== undefined);
}

/**
 * How to show the insurer that these records are about, the first of them before the others. What they say themselves
 * wins over the register.
 */
export function insurerMark(
  insurers: readonly InstitutionRecord[],
  ...records: readonly (Insured | null | undefined)[]
): InsurerMark {
  const known = records.filter((record) => record !== null && typeof record === 'object');
  const registered = known.flatMap((record) => findInsurers(insurers, record));
  const name = known.map(nameOf).find(Boolean) ?? registered[0]?.short_name ?? registered[0]?.name ?? null;
  const logoUrl = [...known.map(ownLogo), ...registered.map(institutionLogo)].find(Boolean) ?? null;
  return { name, logoUrl, initials: registered[0]?.initials || (name ? initialsOf(name) : '•') };
}

export function useInsurerMark() {
  const insurers = useInsurerDirectory();
  return (...records: readonly (Insured | null | undefined)[]) => insurerMark(insurers, ...records);
}
