/*
 * Stores personal details by user id, apart from the user record itself. Reading a user without an
 * entry gives an empty profile and stores nothing; the first change creates the entry.
 */
import { type Box, slice } from '../box';
import type { User } from '../people';

/** What a person tells about themselves beside their name and contacts. */
export interface Profile {
  date_of_birth?: string | null;
  occupation?: string | null;
  region?: string | null;
  department?: string | null;
  city?: string | null;
  address_line1?: string | null;
  latitude?: number | null;
  longitude?: number | null;
  beneficiaries?: readonly {
    readonly name: string;
    readonly relationship: string;
    readonly share_percent: number;
  }[];
}

const profiles = slice<Record<string, Profile>>('profiles', () => ({
  'user-aminata': {
    date_of_birth: '1988-05-14',
    occupation: 'PHARMACIST',
    region: 'LITTORAL',
    department: 'WOURI',
    city: 'DOUALA',
    address_line1: '12 rue Njo-Njo, Bonapriso',
    beneficiaries: [
      { name: 'Jean Bassa', relationship: 'SPOUSE', share_percent: 60 },
      { name: 'Léa Bassa', relationship: 'CHILD', share_percent: 40 },
    ],
  },
}));

export const profileOf = (box: Box, user: User): Profile => profiles(box)[user.id] ?? {};

/**
 * The merge is shallow: keys absent from the change keep their value, a null overwrites, and a new
 * beneficiaries list replaces the old one whole.
 */
export function changeProfile(box: Box, user: User, change: Profile): Profile {
  const changed = { ...profileOf(box, user), ...change };
  profiles(box)[user.id] = changed;
  return changed;
}
