import { router } from 'expo-router';

/** Opens a question about the claim; its number may not be known yet. */
export function askClaimsTeam(claim: { id: string; claim_number?: string | null }): void {
  const params = { claimId: claim.id, reference: claim.claim_number ?? '', category: 'CLAIM' };
  router.push({ pathname: '/support/new', params });
}
