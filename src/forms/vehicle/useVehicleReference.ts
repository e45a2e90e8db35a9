import { VehiclesApi } from '@/core/api/vehicles';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { normalizeReference, type VehicleReference } from './vehicleReference';

/** The server's answer, with the names in both languages; it serves until the app ends. */
let held: NonNullable<unknown> | undefined;

interface VehicleReferenceState {
  readonly reference: VehicleReference | null;
  readonly error: boolean;
  readonly retry: () => Promise<void>;
}

/** The lists that every vehicle chooses from: body types, fuels, uses and so on. */
export function useVehicleReference(): VehicleReferenceState {
  const { language } = useTranslation();
  const { data, error, reload } = useLoad(async () => {
    held ??= (await VehiclesApi.reference()) ?? undefined;
    return held ?? null;
  });
  const answer = data ?? held;
  return {
    reference: answer ? normalizeReference(answer, language) : null,
    error: Boolean(error),
    retry: reload,
  };
}
