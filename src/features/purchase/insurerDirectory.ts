import { useEffect, useState } from 'react';
import { type InstitutionRecord, InstitutionsApi } from '@/core/api/institutions';
import { institutionLogo } from '@/ui/art/institutionLogo';

type Insurers = readonly InstitutionRecord[];
type Text = string | null | undefined;

const NONE: Insurers = [];

/** Serves until the app ends. */
let held: Insurers | undefined;
let loading: Promise<Insurers> | undefined;

/** One request, however many screens ask. A failure gives no insurers, and the next screen asks again. */
export function loadInsurers(): Promise<Insurers> {
  if (held) return Promise.resolve(held);
  loading ??= InstitutionsApi.list('insurer')
    .then(
      (insurers) => {
        held = insurers;
        return insurers;
      },
      () => NONE,
    )
    .finally(() => {
      loading = undefined;
    });
  return loading;
}

export function findInsurer(insurers: Insurers, id: Text, name?: Text): InstitutionRecord | undefined {
  const sameName = (other: Text) => (other ?? '').trim().toLowerCase() === (name ?? '').trim().toLowerCase();
  return (
    (id ? insurers.find((insurer) => insurer.id === id) : undefined) ??
    (name?.trim()
      ? insurers.find((insurer) => sameName(insurer.name) || sameName(insurer.short_name))
      : undefined)
  );
}

export function useInsurerDirectory(): Insurers {
  const [insurers, setInsurers] = useState(held ?? NONE);
  useEffect(() => {
    if (!held) void loadInsurers().then(setInsurers);
  }, []);
  return insurers;
}

/** Finds the logos of many insurers. A record's own logo wins over the register's. */
export function useInsurerLogos(): (id: Text, name?: Text, ownLogo?: Text) => string | null {
  const insurers = useInsurerDirectory();
  return (id, name, ownLogo) => ownLogo || institutionLogo(findInsurer(insurers, id, name));
}

export function useInsurerLogo(id: Text, name?: Text, ownLogo?: Text): string | null {
  return useInsurerLogos()(id, name, ownLogo);
}
