import { CatalogueApi } from '@/core/api/catalogue';
import { localRiskSchema } from '@/forms/localRiskSchema';
import { normalizeRiskSchema, type RiskSchema } from '@/forms/riskSchema';

/** The insurers' questions for a line, else the app's own; null for a line that has neither. */
export async function loadRiskSchema(line: string): Promise<RiskSchema | null> {
  if (!line) return null;
  const answer = await CatalogueApi.riskSchema(line).catch(() => null);
  return normalizeRiskSchema(answer, line) ?? localRiskSchema(line);
}
