import { StyleSheet } from 'react-native';
import type { CoverageSummary } from '@/core/domain/coverage';
import { useTranslation } from '@/i18n/useTranslation';
import { openDocumentUrl } from '@/ui/documents/openDocument';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/** What an offer does not cover, and its wording. */
export function OfferSmallPrint({ coverage }: { coverage: CoverageSummary }) {
  const { t } = useTranslation();
  return (
    <>
      <Text type="label">{t('sumKeyExclusions')}</Text>
      {coverage.exclusions.length === 0 && <Text color={colors.neutral700}>{t('offerNoExclusions')}</Text>}
      {coverage.exclusions.map(({ name }, index) => (
        <Text key={index} color={colors.neutral700}>{`• ${name}`}</Text>
      ))}

      {coverage.documents.map(({ label, url }) => (
        <Press
          key={url}
          role="link"
          label={label}
          onPress={() => openDocumentUrl(url, label)}
          style={styles.document}
        >
          <Icon name="file-text" color={colors.blue600} />
          <Text type="label" color={colors.blue600} style={styles.label}>
            {label}
          </Text>
          <Icon name="external-link" size={18} color={colors.blue600} />
        </Press>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  document: { flexDirection: 'row', alignItems: 'center', gap: space.x2, minHeight: 44 },
  label: { flex: 1 },
});
