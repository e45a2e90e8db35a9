/*
 * Shows the register of insurers with search and filters, and a way over to the brokers. The
 * loaded records build the filter sections, the sections set up the filter state, and that state
 * goes back over the same records through runInsurerList to give what is shown. The toolbar counts
 * with the same function, so its number and the list follow one rule. Each row reads the insurer's
 * directory entry for place and verification and opens the page that institutionRoute gives.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { type InstitutionRecord, InstitutionsApi } from '@/core/api/institutions';
import { BranchChip } from '@/features/discovery/BranchChip';
import { institutionRoute } from '@/features/discovery/institutionRoute';
import { insurerListSections, runInsurerList } from '@/features/discovery/insurerList';
import { RegisterScreen } from '@/features/discovery/RegisterScreen';
import { readDirectory, textsOf, verificationText } from '@/features/discovery/registerEntry';
import { registerCounts } from '@/features/discovery/registerSearch';
import { useInstitutionWords } from '@/features/discovery/useInstitutionWords';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { markOf } from '@/ui/art/institutionLogo';
import { useLoad } from '@/ui/data/useLoad';
import { FilterToolbar } from '@/ui/filters/FilterToolbar';
import { useListFilters } from '@/ui/filters/useListFilters';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ChipRow } from '@/ui/kit/ChipRow';
import { Icon } from '@/ui/kit/Icon';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Tag } from '@/ui/kit/Tag';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

const LIST = 'customer.insurers';

export default function Insurers() {
  const { t } = useTranslation();
  const register = useLoad(() => InstitutionsApi.list('insurer'));
  const insurers = register.data ?? [];
  // Takes the register's own total first; a total of 0 or none falls back to the number of
  // records, so 18 records without a total show 18. The ellipsis stands until data is there.
  // Filters do not touch this number.
  const count = register.data ? registerCounts(insurers).total || insurers.length : '…';
  // Must come before the filters, which are set up from these sections. They are built from the
  // full list and not the filtered one, so choosing a filter does not take options away.
  const sections = insurerListSections(insurers, t);
  // Holds the chosen values and the search text together. The toolbar's count receives values as
  // an argument instead of reading them here, so it can tell how many insurers a choice would
  // leave under the current search text.
  const filters = useListFilters(LIST, sections);

  return (
    <RegisterScreen
      list={LIST}
      title={t('licensedInsurers', { count })}
      register={register}
      shown={runInsurerList(insurers, filters.values, filters.query)}
      question={[filters.values, filters.query]}
      filtered={filters.count > 0 || filters.query !== ''}
      row={(insurer) => <InsurerRow insurer={insurer} />}
      loadingLabel={t('loadingInsurers')}
      noneTitle={t('noInsurersFound')}
      search={
        <FilterToolbar
          filled
          filters={filters}
          sections={sections}
          count={(values) => runInsurerList(insurers, values, filters.query).length}
          placeholder={t('searchInsurersPlaceholder')}
        />
      }
      below={
        <Button
          variant="secondary"
          icon="handshake"
          label={t('browseAuthorizedBrokers')}
          onPress={() => router.push('/institutions/brokers')}
        />
      }
      art="africa_dots_gold"
    />
  );
}

/**
 * Draws one card, leaving out whatever the record lacks. The short name is the heading with the
 * full name beneath it; without a short name the full name moves up and the second line is
 * dropped.
 */
function InsurerRow({ insurer }: { insurer: InstitutionRecord }) {
  const { t, language } = useTranslation();
  const productCount = useInstitutionWords().productCount(insurer);
  const { name, short_name, branch } = insurer;
  // The entry supplies head office, branches and verification; name, branch and product families
  // come from the record itself.
  const { hq, branches, verification } = readDirectory(insurer);
  const families = textsOf(insurer.product_families);
  // The head office's city wins over the one on the record, which stands in when the entry has no
  // head office or no city for it.
  const city = hq?.city ?? insurer.city;
  // No branches gives false here, and the filter removes it along with a missing city. A city and
  // 3 branches give two parts with a dot between, a city alone gives just its name, and neither
  // gives an empty string, for which the line is not drawn.
  const place = [city, branches.length > 0 && t('branchNetwork', { count: branches.length })]
    .filter(Boolean)
    .join(' · ');

  return (
    <Card
      onPress={() => router.push(institutionRoute(insurer))}
      accessibilityLabel={`${short_name || name}. ${name}`}
    >
      <View style={styles.row}>
        <InstitutionMark {...markOf(insurer)} />
        <View style={styles.texts}>
          <Text type="label">{short_name || name}</Text>
          {short_name && <Text type="meta">{name}</Text>}
          {place !== '' && (
            <Text type="meta" color={colors.neutral600}>
              {place}
            </Text>
          )}
        </View>
        <View>
          <BranchChip branch={branch} />
        </View>
        <Icon name="chevron-right" size={20} color={colors.neutral500} />
      </View>
      {(verification || families.length > 0) && (
        <ChipRow>
          {verification && (
            <StatusChip label={verificationText(verification, language, t)} tone={verification.tone} />
          )}
          {families.map((family) => (
            <Tag key={family} label={family} />
          ))}
        </ChipRow>
      )}
      {productCount && (
        <Text type="caption" color={colors.successText}>
          {`${productCount} · Velmora`}
        </Text>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  texts: { flex: 1, gap: space.x1 },
});
