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

const ANONYMOUS = { anonymous: true };

export const InstitutionsApi = {
  list: (type: string) => api<InstitutionRecord[]>(path`/public/institutions?type=${type}`, ANONYMOUS),
  show: (id: string) => api<InstitutionRecord>(path`/public/institutions/${id}`, ANONYMOUS),
  classes: () => api<unknown>('/public/insurance-classes', ANONYMOUS),
};
