import { useEffect, useState } from 'react';
import { type InstitutionRecord, InstitutionsApi } from '@/core/api/institutions';

type Insurers = readonly InstitutionRecord[];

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

export function useInsurerDirectory(): Insurers {
  const [insurers, setInsurers] = useState(held ?? NONE);
  useEffect(() => {
    if (!held) void loadInsurers().then(setInsurers);
  }, []);
  return insurers;
}
