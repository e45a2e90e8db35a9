/*
 * Shows one claim of the partner's book, read only, with a way on to its policy. The id in the
 * address and the portal's claims call go into the record lookup, and DetailScreen calls the
 * function below with the claim that was found. The title and subtitle are read from the record
 * outside that function, so they need a fallback for the time when there is no claim yet. The
 * button to the policy stays inside the same portal and is left out when the claim names no
 * policy.
 */
import { type Href, router, useLocalSearchParams } from 'expo-router';
import { type BookPortal, PartnerBook, type PartnerClaim } from '@/core/api/partnerBook';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { DetailSection } from '@/ui/detail/DetailSection';
import { useListRecord } from '@/ui/detail/useListRecord';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { InfoRow } from '@/ui/kit/InfoRow';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';

/** A client's claim, as agents and brokers follow it. */
export function PartnerClaimDetail({ portal }: { portal: BookPortal }) {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td, date } = useTranslation();
  // No call for a single claim is used here: the lookup gets the portal's list call and the id to
  // find in it.
  const record = useListRecord(PartnerBook[portal].claims, id, 'claims');
  // The comparison with `== null` catches both null and undefined, and nothing else. An amount of
  // 0 is therefore still written as money, where a plain truth test would turn it into a dash.
  const amount = (minor: PartnerClaim['estimated_loss_minor']) => (minor == null ? '—' : fcfa(minor));
  return (
    <DetailScreen
      title={record.data?.claim_number ?? t('claims')}
      subtitle={record.data?.customer_name ?? undefined}
      record={record}
      loadingLabel={t('claimsLoading')}
      missingTitle={t('pdNotFound')}
      missingMessage={t('pdNotFoundBody')}
      retryMissing={false}
    >
      {(claim) => (
        <>
          <Card feature>
            <StatusChip label={td(`claimStatus_${claim.status}`, claim.status)} tone="info" />
            <InfoRow label={t('bkPolicyNumber')} value={claim.policy_number ?? '—'} />
            <InfoRow label={t('pcInsurer')} value={claim.carrier_name ?? '—'} />
            <InfoRow
              label={t('pdPriority')}
              value={claim.priority ? td(`claimPriority_${claim.priority}`, claim.priority) : '—'}
            />
            <InfoRow label={t('pdLossDay')} value={date(claim.loss_occurred_at)} />
            <InfoRow label={t('pdFiled')} value={date(claim.submitted_at)} />
            <InfoRow label={t('pdEstimated')} value={amount(claim.estimated_loss_minor)} />
            <InfoRow strong label={t('pdApproved')} value={amount(claim.approved_amount_minor)} />
          </Card>
          <DetailSection title={t('pdAssistance')}>
            <Text>{t('pdClaimAssistBody')}</Text>
            {claim.policy_id && (
              <Button
                variant="secondary"
                label={t('pdOpenPolicy')}
                onPress={() => router.push(`/${portal}/policies/${claim.policy_id}` as Href)}
              />
            )}
          </DetailSection>
        </>
      )}
    </DetailScreen>
  );
}
