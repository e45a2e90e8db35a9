/*
 * Lists the claims made on a policy, each row leading to the claim's own screen.
 */
import { router } from 'expo-router';
import type { ClaimRecord } from '@/core/api/claims';
import { claimStatusKey } from '@/core/domain/claims';
import { useTranslation } from '@/i18n/useTranslation';
import type { LoadState } from '@/ui/data/useLoad';
import { RecordRow } from '@/ui/kit/RecordRow';
import { RecordsCard } from './RecordsCard';

/**
 * `RecordsCard` receives the load state with the texts for loading and empty, and calls the
 * function given as its child to draw a record. A claim without a number gets a general title, and
 * a status without a translation is shown as it came.
 */
export function PolicyClaimsCard({ claims }: { claims: LoadState<ClaimRecord[]> }) {
  const { t, td, date } = useTranslation();
  return (
    <RecordsCard
      title={t('pdClaims')}
      loading={t('pdClaimsLoading')}
      empty={t('pdNoClaims')}
      records={claims}
    >
      {({ id, claim_number, incident_at, status }) => (
        <RecordRow
          key={id}
          icon="file-warning"
          title={claim_number || t('pdClaim')}
          subtitle={incident_at && date(incident_at)}
          status={td(claimStatusKey(status), status)}
          onPress={() => router.push({ pathname: '/claim/[id]', params: { id } })}
        />
      )}
    </RecordsCard>
  );
}
