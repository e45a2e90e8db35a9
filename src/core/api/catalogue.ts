import type { SentList } from '../domain/json';
import type { LocalizedValue } from '../domain/text';
import { api, apiList } from '../request';
import { path } from './calls';

export interface RiskAssetType {
  code: string;
  label?: string | null;
  line_code?: string | null;
}

/** A product line as the catalogue describes it to customers. */
export interface CatalogueLine {
  code?: string | null;
  description?: LocalizedValue;
  coverages?: SentList<{ code?: string | null; name?: LocalizedValue }>;
  exclusions?: SentList<{ code?: string | null; name?: LocalizedValue }>;
}

/** One short attempt: the app can do without the answer. */
const BRIEFLY = { networkRetries: 0, timeoutMs: 8000 };

/** What customers can insure, the same for everybody. */
export const CatalogueApi = {
  lines: () => apiList<CatalogueLine>('/catalogue/lines', BRIEFLY),
  riskSchema: (line: string) =>
    api<unknown>(path`/mobile/catalogue/lines/${line.toUpperCase()}/risk-schema`, BRIEFLY),
};

/** The kinds of things that can be insured, the same for everybody. */
export const RiskAssetTypesApi = {
  list: () => apiList<RiskAssetType>('/risk-asset-types'),
};
