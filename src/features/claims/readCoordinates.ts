import type { ClaimIncident } from '@/core/api/claims';
import { num } from '@/core/domain/num';

const COORDINATES = ['latitude', 'longitude'] as const;

/** Some servers write them as text, and so do drafts on the phone. An empty text is no place; what is absent stays so. */
export function readCoordinates(incident: ClaimIncident): ClaimIncident {
  const read = { ...incident };
  for (const member of COORDINATES) if (read[member] !== undefined) read[member] = num(read[member]);
  return read;
}
