/*
 * Lists what a claim reports next to the policy it falls under. The policy and insurer come from
 * `useClaimPolicy`, the rest from the claim itself. Rows for insurer, place and kind of incident
 * appear when there is a value; the policy and date rows are drawn in any case.
 */
import { StyleSheet, View } from 'react-native';
import type { ClaimRecord } from '@/core/api/claims';
import { productIcon } from '@/core/domain/categories';
import { claimExtra } from '@/core/domain/claimRecords';
import { insuredLabel, policyLine, policyTitle } from '@/core/domain/policyDisplay';
import { unbroken } from '@/features/policies/policyNumber';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { DetailRow } from '@/ui/brand/DetailRow';
import { Card } from '@/ui/kit/Card';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';
import { useClaimPolicy } from './useClaimPolicy';

/** What was reported, and on which policy. */
export function ClaimFacts({ claim }: { claim: ClaimRecord }) {
  const { t, td, date, language } = useTranslation();
  const { policy, insurer } = useClaimPolicy(claim);
  // Heads the policy row's value and helps choose its icon. The number and the insured follow on
  // lines of their own, and the filter drops whichever is missing, so no blank line is left
  // between.
  const title = policyTitle(policy, t('claimPolicyLabel'), language);
  // Without a value the row is left out. Otherwise it becomes part of a copy key: 'theft' would
  // look up incidentKind_theft.
  const type = claimExtra(claim, 'incident_type');
  return (
    <Card>
      <Text type="cardTitle">{t('claimInformation')}</Text>
      <DetailRow
        icon={productIcon(title, policyLine(policy))}
        label={t('claimPolicyLabel')}
        value={[title, unbroken(policy?.policy_number), insuredLabel(policy)].filter(Boolean).join('\n')}
      />
      {insurer.name && (
        <DetailRow
          icon="building-2"
          label={t('insurer')}
          valueNode={
            <View style={styles.insurer}>
              <InstitutionMark size={26} {...insurer} />
              <Text style={styles.name}>{insurer.name}</Text>
            </View>
          }
        />
      )}
      <DetailRow icon="calendar" label={t('claimIncidentDate')} value={date(claim.incident_at, true)} />
      {Boolean(claim.incident_location) && (
        <DetailRow icon="map-pin" label={t('claimIncidentLocation')} value={claim.incident_location} />
      )}
      {type && (
        <DetailRow
          icon="triangle-alert"
          label={t('claimIncidentType')}
          value={td(`incidentKind_${type}`, type)}
        />
      )}
    </Card>
  );
}

/**
 * React Native does not shrink items by default; both levels need `flexShrink` for a long insurer
 * name to wrap within the row.
 */
const styles = StyleSheet.create({
  insurer: { flexDirection: 'row', alignItems: 'center', gap: space.x2, flexShrink: 1 },
  name: { flexShrink: 1 },
});
