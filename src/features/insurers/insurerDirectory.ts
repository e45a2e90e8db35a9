import { useEffect, useState } from 'react';
import { type InstitutionRecord, InstitutionsApi } from '@/core/api/institutions';

type Insurers = readonly InstitutionRecord[];

const NONE: Insurers = [];
const PAUSE_MS = 10_000;

/** Serves until the app ends. */
let held: Insurers | undefined;
let loading: Promise<Insurers> | undefined;
let failedAt = Number.NEGATIVE_INFINITY;

/** One request, however many screens ask. A failure gives no insurers, and the next screen asks again. */
export function loadInsurers(): Promise<Insurers> {
  if (held) return Promise.resolve(held);
  loading ??= InstitutionsApi.list('insurer')
    .then(
      (insurers) => {
        held = insurers;
        return insurers;
      },
      () => {
        failedAt = performance.now();
        return NONE;
      },
    )
    .finally(() => {
      loading = undefined;
    });
  return loading;
}

/** Every card of a list asks as it comes into sight: after a failure they wait for one new request together. */
export function useInsurerDirectory(): Insurers {
  const [insurers, setInsurers] = useState(held ?? NONE);
  useEffect(() => {
    if (held) return;
    const load = () => void loadInsurers().then(setInsurers);
    const pause = failedAt + PAUSE_MS - performance.now();
    if (pause <= 0) return load();
    const timer = setTimeout(load, pause);
    return () => clearTimeout(timer);
  }, []);
  return insurers;
}
