/*
 * Reads the public register and brings its loosely typed entries into the shape that the types
 * promise. Both calls take the answer as unknown data and send each entry through
 * `readInstitution`, which uses `textsOf` for the plain text fields of the entry and of its
 * products. An id that cannot be read becomes an empty string, and the list then leaves such
 * entries out.
 */
import { listOf, recordOf, writtenText } from '../domain/json';
import { rows } from '../page';
import { api } from '../request';
import { path } from './calls';

export interface InstitutionProduct {
  id: string;
  name?: string | null;
  line_code?: string | null;
}

export interface HeadOfficeRecord {
  city?: string | null;
  address?: string | null;
  po_box?: string | null;
}

export interface BranchRecord {
  name?: string | null;
  type?: string | null;
  city?: string | null;
  address?: string | null;
  phone?: string | null;
}

/** An insurer or a broker of the public register. */
export interface InstitutionRecord {
  id: string;
  type?: string | null;
  name: string;
  short_name?: string | null;
  legal_name?: string | null;
  initials?: string | null;
  code?: string | null;
  canonical_id?: string | null;
  logo_url?: string | null;
  logo?: string | null;
  branch?: string | null;
  city?: string | null;
  head_office?: HeadOfficeRecord | null;
  hq?: HeadOfficeRecord | null;
  contacts?: {
    phones?: readonly string[] | string | null;
    emails?: readonly string[] | string | null;
    website?: string | null;
    po_box?: string | null;
  } | null;
  phones?: readonly string[] | null;
  phone?: string | null;
  emails?: readonly string[] | null;
  email?: string | null;
  website?: string | null;
  branches?: readonly BranchRecord[] | null;
  branch_count?: number | null;
  product_families?: readonly string[] | null;
  products?: readonly InstitutionProduct[] | null;
  verification_status?: string | null;
  verification_label?: { en?: string | null; fr?: string | null } | null;
  sources?: readonly (string | { url?: string | null; name?: string | null })[] | null;
  legal_footer?: readonly string[] | null;
  is_official_register?: boolean | null;
  licensed?: boolean | null;
  regulator_number?: number | string | null;
  licence_number?: string | null;
  licence_expires_on?: string | null;
}

/**
 * The fields that `readInstitution` checks for text. `satisfies` rejects a name that
 * `InstitutionRecord` lacks, and `as const` keeps the exact names for the result type of
 * `textsOf`. Fields not named here, such as `type` or `contacts`, pass through unchecked, apart
 * from `products`.
 */
const TEXTS = [
  'id',
  'name',
  'short_name',
  'legal_name',
  'initials',
  'code',
  'canonical_id',
  'logo_url',
  'logo',
  'branch',
  'city',
  'phone',
  'website',
  'licence_number',
  'licence_expires_on',
] as const satisfies readonly (keyof InstitutionRecord)[];

/**
 * Each name asked for becomes a key of the result, even when the record lacks it. Spread over the
 * record, the result therefore also overwrites values of the wrong kind.
 */
const textsOf = <Name extends string>(value: unknown, names: readonly Name[]) => {
  const record = recordOf(value);
  const texts = names.map((name) => [name, writtenText(record[name])]);
  return Object.fromEntries(texts) as Record<Name, string | null>;
};

/** The register is gathered from many hands: what is no text or no list where one belongs is not there. */
function readInstitution(value: unknown): InstitutionRecord {
  const entry = recordOf(value);
  const { id, name, ...texts } = textsOf(entry, TEXTS);
  // Order matters: the raw entry comes first and the checked fields cover it. The name falls back
  // to the short name and then to an empty string, so an entry with only the short name 'ABC' is
  // called 'ABC'.
  return {
    ...entry,
    ...texts,
    id: id ?? '',
    name: name ?? texts.short_name ?? '',
    products: listOf(entry.products).map((product) => {
      // Unlike the entry itself, a product keeps only these three fields. One without an id stays
      // in the list with an empty id.
      const { id: productId, ...told } = textsOf(product, ['id', 'name', 'line_code']);
      return { ...told, id: productId ?? '' };
    }),
  };
}

const ANONYMOUS = { anonymous: true };

/** The public register of insurers and brokers. */
export const InstitutionsApi = {
  /** The whole register without a type. */
  list: async (type?: 'insurer' | 'broker') => {
    const answer = await api(`/public/institutions${type ? path`?type=${type}` : ''}`, ANONYMOUS);
    // The filter runs after the reading, when a missing id has already become an empty string.
    return rows(answer)
      .map(readInstitution)
      .filter(({ id }) => id !== '');
  },
  /** Null when the register knows none with this id. */
  show: async (id: string) => {
    const entry = recordOf(await api(path`/public/institutions/${id}`, ANONYMOUS));
    // Only a record without any fields counts as unknown. One that has fields but no id still
    // comes back, with an empty id.
    return Object.keys(entry).length > 0 ? readInstitution(entry) : null;
  },
};
