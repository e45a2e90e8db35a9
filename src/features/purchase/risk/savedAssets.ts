import { type AssetRecord, AssetsApi } from '@/core/api/assets';
import { type RiskAssetType, RiskAssetTypesApi } from '@/core/api/catalogue';
import { assetTypesForLine } from '@/core/domain/lines';
import { statusCode } from '@/core/domain/statuses';
import { rows } from '@/core/page';

export interface SavedAssets {
  readonly assets: readonly AssetRecord[];
  /** The type of an asset added for this line. */
  readonly newType: string | null;
}

/** What the customer has saved and the line can insure. They only help: without them the questions still do. */
export async function loadSavedAssets(line: string): Promise<SavedAssets> {
  const types = rows<RiskAssetType>(await RiskAssetTypesApi.list().catch(() => []));
  const ofLine = types.find((type) => type.line_code === line)?.code;
  const newType = ofLine ?? (line === 'MOTOR' ? 'VEHICLE' : null);
  const codes = assetTypesForLine(types, line);
  if (codes.length === 0) return { assets: [], newType };
  const owned = rows<AssetRecord>(await AssetsApi.list().catch(() => []));
  const assets = owned.filter(
    (asset) =>
      codes.includes(statusCode(asset.type)) || (line === 'MOTOR' && Boolean(asset.registration_number)),
  );
  return { assets, newType };
}
