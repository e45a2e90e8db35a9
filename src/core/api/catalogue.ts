import { api } from '../request';
import { path } from './calls';

export interface RiskAssetType {
  code: string;
  line_code?: string | null;
}

export const CatalogueApi = {
  /** One short attempt: the app has questions of its own for every line. */
  riskSchema: (line: string) =>
    api<unknown>(path`/mobile/catalogue/lines/${line.toUpperCase()}/risk-schema`, {
      networkRetries: 0,
      timeoutMs: 8000,
    }),
};

export const RiskAssetTypesApi = {
  list: () => api<RiskAssetType[]>('/risk-asset-types'),
};
