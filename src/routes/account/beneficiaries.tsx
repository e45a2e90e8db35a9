/*
 * Lets the customer manage beneficiaries for all their policies on one page. The wallet's policies
 * are loaded and those that have ended are dropped; each remaining one gets a heading and its own
 * BeneficiariesSection, which is given the policy's id.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { WalletApi } from '@/core/api/wallet';
import { statusCode } from '@/core/domain/statuses';
import { BeneficiariesSection } from '@/features/policies/BeneficiariesSection';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * Compared with the output of statusCode, so entries must be written exactly as that function
 * returns them.
 */
const OVER = ['CANCELLED', 'EXPIRED', 'LAPSED'];

export default function Beneficiaries() {
  const { t } = useTranslation();
  // Filtering inside the loader means the panel receives only what remains. A customer whose
  // policies have all expired therefore gets the empty state with its way to explore, not a page
  // with no sections.
  const policies = useLoad(
    async () => (await WalletApi.all()).filter(({ status }) => !OVER.includes(statusCode(status))),
    [],
    'policies',
  );

  // Missing parts are dropped before the join, so a policy without a number shows just the
  // carrier, with no stray dot in front. The allocation banner belongs to the loaded content and
  // comes once, after the last policy.
  return (
    <Screen>
      <BrandHeader title={t('benPageTitle')} subtitle={t('benPageSubtitle')} />
      <StaleNote record={policies} />
      <StatePanel
        {...policies}
        emptyTitle={t('benPageEmpty')}
        emptyMessage={t('benPageEmptyBody')}
        emptyAction={t('explore')}
        onEmptyAction={() => router.push('/(customer)/(tabs)/explore')}
      >
        {(live) => (
          <>
            {live.map(({ id, product_name, policy_number, carrier_name }) => (
              <View key={id} style={styles.policy}>
                <SectionHeading icon="users" title={product_name || policy_number || ''} />
                <Text type="meta" color={colors.neutral600}>
                  {[policy_number, carrier_name].filter(Boolean).join(' · ')}
                </Text>
                <BeneficiariesSection policyId={id} hideTitle />
              </View>
            ))}
            <Banner
              icon="percent"
              tint="gold"
              title={t('benAllocationTitle')}
              body={t('benAllocationBody')}
            />
          </>
        )}
      </StatePanel>
    </Screen>
  );
}

/**
 * Spaces the heading, details and beneficiaries within one policy.
 */
const styles = StyleSheet.create({ policy: { gap: space.x3 } });
