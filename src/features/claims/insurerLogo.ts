import type { InstitutionRecord } from '@/core/api/institutions';
import { useInsurerDirectory } from '@/features/purchase/insurerDirectory';
import { institutionLogo } from '@/ui/art/institutionLogo';

type Text = string | null | undefined;

/** What tells the insurer of a claim or a policy. */
interface Insured {
  carrier_logo_url?: Text;
  logo_url?: Text;
  logo?: Text;
  carrier_id?: Text;
  carrier?: { id?: Text; party?: { display_name?: Text } | null } | null;
  carrier_name?: Text;
}

/** The first logo that the records carry themselves, else the first that the register knows for one of them. */
export function insurerLogo(
  insurers: readonly InstitutionRecord[],
  ...records: readonly (Insured | null | undefined)[]
): string | null {
  const known = records.filter((record) => record !== null && typeof record === 'object');
  const own = known.map((record) => record.carrier_logo_url ?? record.logo_url ?? record.logo);
  return own.find(Boolean) ?? known.map((record) => registered(insurers, record)).find(Boolean) ?? null;
}

function registered(insurers: readonly InstitutionRecord[], record: Insured): string | null {
  const id = record.carrier_id ?? record.carrier?.id;
  const name = (record.carrier_name ?? record.carrier?.party?.display_name ?? '').toLowerCase();
  return (
    institutionLogo(id ? insurers.find((insurer) => insurer.id === id) : undefined) ||
    institutionLogo(name ? insurers.find((insurer) => insurer.name?.toLowerCase() === name) : undefined)
  );
}

/** Finds the insurer's logo for a claim and its policy, in the order of preference. */
export function useInsurerLogo() {
  const insurers = useInsurerDirectory();
  return (...records: readonly (Insured | null | undefined)[]) => insurerLogo(insurers, ...records);
}
