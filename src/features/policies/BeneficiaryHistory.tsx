/*
 * Loads the earlier beneficiary versions of one policy and lists them, one block per version: a
 * heading line, then the people with their shares. It fetches when it is mounted and again when
 * `policyId` changes. A failure replaces the whole list with a retry.
 */
import { StyleSheet, View } from 'react-native';
import { BeneficiaryApi } from '@/core/api/policies';
import { listOf } from '@/core/domain/json';
import { useTranslation } from '@/i18n/useTranslation';
import { InlineFailure } from '@/ui/data/InlineFailure';
import { useLoad } from '@/ui/data/useLoad';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { beneficiaryShare } from './beneficiaryShare';

/** Everybody who was named before; nothing until that is known. */
export function BeneficiaryHistory({ policyId }: { policyId: string }) {
  // Kept whole as well as taken apart, because `beneficiaryShare` needs the translator itself.
  const translator = useTranslation();
  const { t, date } = translator;
  const { data: versions = [], error, reload } = useLoad(() => BeneficiaryApi.history(policyId), [policyId]);
  if (error) return <InlineFailure error={error} onRetry={reload} />;
  // Heading parts that are missing are dropped before the join, so no stray dot is left. With no
  // date, the version text and the reason stand side by side.
  return versions.map(({ set_version, effective_from, reason, designations }, index) => (
    <View key={index} style={styles.version}>
      <Text type="label">
        {[t('benVersion', { n: set_version ?? '' }), effective_from && date(effective_from), reason]
          .filter(Boolean)
          .join(' · ')}
      </Text>
      <Text type="meta" color={colors.neutral600}>
        {listOf(designations)
          .map((person) => `${person.full_name || '—'} ${beneficiaryShare(person, translator)}`)
          .join(', ')}
      </Text>
    </View>
  ));
}

const styles = StyleSheet.create({ version: { gap: space.x1 } });
