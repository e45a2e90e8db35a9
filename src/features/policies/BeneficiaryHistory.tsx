import { StyleSheet, View } from 'react-native';
import { BeneficiaryApi, type BeneficiarySetVersion } from '@/core/api/policies';
import { rows } from '@/core/page';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

/** Everybody who was named before; nothing until that is known. */
export function BeneficiaryHistory({ policyId }: { policyId: string }) {
  const { t, date } = useTranslation();
  const { data: versions = [] } = useLoad(
    async () => rows<BeneficiarySetVersion>(await BeneficiaryApi.history(policyId)),
    [policyId],
  );
  return versions.map(({ set_version, effective_from, reason, designations }, index) => (
    <View key={index} style={styles.version}>
      <Text type="label">
        {[t('benVersion', { n: set_version ?? '' }), effective_from && date(effective_from), reason]
          .filter(Boolean)
          .join(' · ')}
      </Text>
      <Text type="meta" color={colors.neutral600}>
        {designations
          ?.map(
            ({ full_name, allocation_pct }) => `${full_name || '—'} ${t('percent', { n: allocation_pct })}`,
          )
          .join(', ')}
      </Text>
    </View>
  ));
}

const styles = StyleSheet.create({ version: { gap: 2 } });
