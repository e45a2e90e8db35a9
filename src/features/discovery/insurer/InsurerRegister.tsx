/*
 * Shows what an insurer's register entry says beyond its products: the published families, the
 * legal footer, the official register line and the sources. Loosely typed fields pass through
 * textsOf first, so a single text, a list or a missing field can be handled as a list. A part with
 * nothing to say is left out, heading or card included.
 */
import { StyleSheet, View } from 'react-native';
import type { InstitutionRecord } from '@/core/api/institutions';
import { useTranslation } from '@/i18n/useTranslation';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import { Card } from '@/ui/kit/Card';
import { ChipRow } from '@/ui/kit/ChipRow';
import { Icon } from '@/ui/kit/Icon';
import { Tag } from '@/ui/kit/Tag';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { REGISTER_SOURCE_KEY, textsOf } from '../registerEntry';

/** What the register publishes of the insurer beyond what the marketplace sells. */
export function InsurerFamilies({ insurer }: { insurer: InstitutionRecord }) {
  const { t } = useTranslation();
  const families = textsOf(insurer.product_families);
  // Stands after useTranslation, because hooks have to run in the same order on every render.
  if (families.length === 0) return null;
  // An empty short name gives way to the full name just as a missing one does, which ?? would not
  // do.
  return (
    <HeadedSection title={t('insurerAbout', { name: insurer.short_name || insurer.name })}>
      <Card>
        <View style={styles.row}>
          <Icon name="file-text" size={22} color={colors.blue600} />
          <Text type="label" style={styles.text}>
            {t('publishedFamiliesUnverified')}
          </Text>
        </View>
        <ChipRow>
          {families.map((family) => (
            <Tag key={family} label={family} />
          ))}
        </ChipRow>
      </Card>
    </HeadedSection>
  );
}

/**
 * The card and the line of sources do not depend on each other: either can stand alone, and with
 * neither the component draws nothing.
 */
export function InsurerLegal({
  insurer,
  sources,
}: {
  insurer: InstitutionRecord;
  sources: readonly string[];
}) {
  const { t } = useTranslation();
  const lines = textsOf(insurer.legal_footer);
  // Only the boolean true counts, so a text such as "true" does not bring up the register line.
  const isOfficial = insurer.is_official_register === true;
  return (
    <>
      {(lines.length > 0 || isOfficial) && (
        <Card style={styles.row}>
          <Icon name="shield-check" size={24} color={colors.success} />
          <View style={styles.text}>
            <Text type="label">{t('insurerTrusted')}</Text>
            {lines.map((line) => (
              <Text key={line} type="meta" color={colors.neutral700}>
                {line}
              </Text>
            ))}
            {isOfficial && (
              <Text type="meta" color={colors.neutral700}>
                {t(REGISTER_SOURCE_KEY)}
              </Text>
            )}
          </View>
        </Card>
      )}
      {sources.length > 0 && (
        <Text type="meta" color={colors.neutral600}>
          {t('directorySources', { sources: sources.join(', ') })}
        </Text>
      )}
    </>
  );
}

/**
 * The flex on text keeps long lines within the width left beside the icon.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  text: { flex: 1, gap: space.x1 },
});
