import { type ClaimIncident, ClaimsApi } from '@/core/api/claims';
import { ApiError } from '@/core/apiError';
import { TokenVault } from '@/core/vault';
import { IncidentDraft } from './incidentDraft';

/**
 * False: there is no connection, and the record waits on the phone. The declaration is confirmed elsewhere: a record
 * that was read before would take it back.
 */
export async function saveIncident(
  claimId: string,
  { declaration_confirmed, ...incident }: ClaimIncident,
): Promise<boolean> {
  const origin = await TokenVault.origin();
  try {
    await ClaimsApi.saveIncident(claimId, incident);
  } catch (error) {
    if (!(error instanceof ApiError && error.status === 0)) throw error;
    await IncidentDraft.keep(claimId, incident, origin);
    return false;
  }
  await IncidentDraft.drop(claimId);
  return true;
}
