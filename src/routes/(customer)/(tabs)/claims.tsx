/*
 * Lists the customer's claims, with a button above for filing a new one and an emergency card
 * below. Claims, policies and the insurer directory are loaded separately and joined by claimRow
 * into rows. Those rows feed the list, its filters and its groups, and a pressed card opens the
 * claim by its id.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { ClaimCard } from '@/features/claims/ClaimCard';
import { claimGroups, claimList, claimRow } from '@/features/claims/claimList';
import { useInsurerDirectory } from '@/features/insurers/insurerDirectory';
import { useClaims } from '@/features/policies/useClaims';
import { usePolicies } from '@/features/policies/usePolicies';
import { useTranslation } from '@/i18n/useTranslation';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { ListScreen } from '@/ui/list/ListScreen';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

export default function Claims() {
  // Kept whole because claimList takes the translator itself, while the rest needs just t.
  const translator = useTranslation();
  const { t } = translator;
  const claims = useClaims();
  // An empty list stands in until the policies arrive, so claims can be listed without waiting for
  // them. The rows are built again once the policies are there.
  const { data: policies = [] } = usePolicies();
  const insurers = useInsurerDirectory();
  // Stays undefined until the claims have loaded, which lets the list tell that state from a
  // loaded but empty one.
  const rows = claims.data?.map((claim) => claimRow(claim, policies, insurers));

  // The joined rows replace data in the records, while the other load fields pass through as they
  // are. What claimList returns is spread in the middle: it would override a prop of the same name
  // before it and yield to one after it.
  return (
    <ListScreen
      list="customer.claims"
      back={false}
      title={t('myClaims')}
      subtitle={t('myClaimsSubtitle')}
      records={{ ...claims, data: rows }}
      {...claimList(rows ?? [], translator)}
      groups={(shown, values) => claimGroups(shown, values, t)}
      render={({ id, claim, policy, provider }) => (
        <ClaimCard
          claim={claim}
          policy={policy}
          insurer={provider}
          onPress={() => router.push({ pathname: '/claim/[id]', params: { id } })}
        />
      )}
      above={<NewClaimButton />}
      footer={<EmergencyCard />}
      placeholder={t('claimsSearchPlaceholder')}
      filtersSubtitle={t('filtersClaimsSubtitle')}
      loadingLabel={t('claimsLoading')}
      noneTitle={t('claimsEmpty')}
      noneMessage={t('claimsEmptyBody')}
      emptyTitle={t('claimsNoMatch')}
      emptyMessage={t('claimsNoMatchBody')}
    />
  );
}

/**
 * The label joins heading and body into one sentence for screen readers, as the whole surface is a
 * single press target.
 */
function NewClaimButton() {
  const { t } = useTranslation();
  return (
    <Press dark to="/claim/new" label={`${t('newClaim')}. ${t('claimsFileNewBody')}`} style={styles.newClaim}>
      <Icon name="file-plus" size={30} color={colors.white} />
      <View style={styles.texts}>
        <Text type="cardTitle" color={colors.white}>
          {t('claimsFileNew')}
        </Text>
        <Text type="meta" color={colors.white}>
          {t('claimsFileNewBody')}
        </Text>
      </View>
      <Icon name="chevron-right" color={colors.white} />
    </Press>
  );
}

/**
 * Passed as the footer of the list. Its button opens the emergency route directly and depends on
 * none of the data loaded above.
 */
function EmergencyCard() {
  const { t } = useTranslation();
  return (
    <Card>
      <View style={styles.emergency}>
        <TintedIcon icon="triangle-alert" tint="red" />
        <View style={styles.texts}>
          <Text type="cardTitle">{t('emergencyTitle')}</Text>
          <Text type="meta" color={colors.neutral700}>
            {t('emergencyBody')}
          </Text>
        </View>
      </View>
      <Button
        variant="danger"
        icon="phone-call"
        label={t('emergencyAssistance')}
        onPress={() => router.push('/claim/emergency')}
      />
    </Card>
  );
}

/**
 * The texts style is shared by the button and the card: flex 1 makes long translations wrap
 * between the icons instead of pushing them out.
 */
const styles = StyleSheet.create({
  newClaim: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    padding: space.x4,
    borderRadius: radius.feature,
    backgroundColor: colors.blue600,
    overflow: 'hidden',
  },
  texts: { flex: 1, gap: space.x1 },
  emergency: { flexDirection: 'row', gap: space.x3 },
});
