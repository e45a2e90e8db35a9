import { ClaimsApi } from '@/core/api/claims';
import { claimActionClosed } from '@/core/domain/claims';
import { tenantOf, useEvidenceUploads } from '@/core/evidenceUploads';

/** The claims that take no more files, of those for which some wait. One that cannot be asked is none of them. */
export async function closedClaims(): Promise<string[]> {
  const { uploads } = useEvidenceUploads.getState();
  const tenants = new Map(uploads.map((upload) => [upload.claimId, tenantOf(upload)]));
  const asked = [...tenants].map(async ([id, tenant]) => {
    const claim = await ClaimsApi.show(id, { tenant }).catch(() => null);
    return claimActionClosed('evidence', claim?.status) ? id : [];
  });
  return (await Promise.all(asked)).flat();
}
