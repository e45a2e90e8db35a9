/*
 * Lets a customer browse insurance providers and product categories, with a search text and
 * filters that work on the register loaded here. useChoice holds the text and the filter values
 * and takes over what a link asks for. Both narrow the provider list and the popular products,
 * while submitting the text opens the separate search screen. Everything above the providers is
 * the header of one RecordList, so the page scrolls as a whole. NoProviders decides what to show
 * when that list has no rows.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type InstitutionRecord, InstitutionsApi } from '@/core/api/institutions';
import type { ProductCategory } from '@/core/domain/categories';
import {
  type ExploreParams,
  exploredProviders,
  exploreFilterSections,
  exploreValues,
  featuredBrokers,
  featuredInsurers,
  officialCounts,
  popularCategories,
} from '@/features/discovery/explore';
import { isSearchable, textParam } from '@/features/discovery/exploreFilters';
import { FeaturedProviders } from '@/features/discovery/FeaturedProviders';
import { ProviderRow } from '@/features/discovery/ProviderRow';
import { useInsurerDirectory } from '@/features/insurers/insurerDirectory';
import { CategoryThumbnail } from '@/features/policies/CategoryThumbnail';
import { CategoryStrip } from '@/features/purchase/products/CategoryStrip';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { EmptyState } from '@/ui/data/EmptyState';
import { ErrorState } from '@/ui/data/ErrorState';
import { LoadingState } from '@/ui/data/LoadingState';
import { RecordList } from '@/ui/data/RecordList';
import { type LoadState, useLoad } from '@/ui/data/useLoad';
import { FiltersSheet } from '@/ui/filters/FiltersSheet';
import { SearchBar } from '@/ui/filters/SearchBar';
import { activeFilterCount } from '@/ui/filters/selection';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * One shared empty list, so institutions keeps the same identity from render to render until the
 * register has loaded.
 */
const NONE: readonly InstitutionRecord[] = [];

/**
 * Shared by the category strip and the popular products, so both open the quote flow with the
 * category's id as its product.
 */
const openCategory = ({ id }: ProductCategory) =>
  router.push({ pathname: '/quote/product', params: { product: id } });

export default function Explore() {
  const { t } = useTranslation();
  const { text, setText, values, setValues, link } = useChoice();
  const [choosing, setChoosing] = useState(false);
  // The whole register is fetched once and narrowed on the device, so typing or filtering sends no
  // request.
  const register = useLoad(() => InstitutionsApi.list());
  const institutions = register.data ?? NONE;
  // The home knows them already.
  const insurers = useInsurerDirectory();
  // Built from the loaded institutions, so the sections are worked out again when the register
  // arrives.
  const sections = exploreFilterSections(institutions, t);
  // Serves as the number on the filter button and also decides, together with the text, whether
  // the empty state offers to clear.
  const active = activeFilterCount(values, sections);

  const search = () => {
    // Text that is not searchable leaves the person here, where the list is already narrowed by
    // it.
    if (isSearchable(text)) router.push({ pathname: '/search', params: { q: text.trim() } });
  };
  // Resets text and filters together, as either alone could still leave the list empty. The link
  // is untouched, so the list is not mounted anew.
  const clear = () => {
    setText('');
    setValues(exploreValues({}));
  };

  // A changed link gives RecordList a new key and thereby mounts it afresh. The listKey is handed
  // over only without a link. The header's featured part falls back on the insurer directory until
  // the register has loaded, whereas the list itself starts from the empty NONE.
  return (
    <Screen scroll={false}>
      <RecordList
        // What a link asks for is read from the top, however far down the tab was left.
        key={link}
        listKey={link ? undefined : 'customer.explore'}
        joined
        rows={exploredProviders(institutions, values, text)}
        question={[values, text]}
        keyOf={idOf}
        renderRow={renderProvider}
        header={
          <View style={styles.parts}>
            <BrandHeader back={false} title={t('exploreTitle')} subtitle={t('exploreTagline')} />
            <SearchBar
              filled
              value={text}
              onChangeText={setText}
              onSubmit={search}
              label={t('searchLabel')}
              placeholder={t('exploreSearchPlaceholder')}
              clearLabel={t('clearSearch')}
              onFilter={() => setChoosing(true)}
              filterLabel={t('filtersTitle')}
              filterCount={active}
            />
            <CategoryStrip ids={['motor', 'health', 'travel', 'home', 'business']} onPress={openCategory} />
            <Featured institutions={register.data ?? insurers} />
            <Popular categories={popularCategories(values, text, t)} />
            <Banner
              icon="scale"
              title={t('compareInsurance')}
              body={t('compareInsuranceBody')}
              label={`${t('compareInsurance')}. ${t('compareInsuranceBody')}`}
              onPress={() => router.push('/quote/product')}
            />
            <RegisterEntry institutions={institutions} />
            <SectionHeading title={t('exploreProviders')} />
            <FiltersSheet
              visible={choosing}
              onClose={() => setChoosing(false)}
              sections={sections}
              value={values}
              onApply={setValues}
              count={(draft) => exploredProviders(institutions, draft).length}
            />
          </View>
        }
        empty={<NoProviders register={register} onClear={text !== '' || active > 0 ? clear : undefined} />}
      />
    </Screen>
  );
}

/** What is searched and chosen: as the link says that led here, until the person says otherwise. */
function useChoice() {
  const { q: asked, cat, prov, sort } = useLocalSearchParams<Partial<Record<keyof ExploreParams, string>>>();
  const q = textParam(asked);
  const [text, setText] = useState(q ?? '');
  const [values, setValues] = useState(() => exploreValues({ cat, prov, sort }));
  // The parameters last acted upon. Comparing against them tells a new link from a mere render, so
  // the person's own changes are not overwritten.
  const [followed, setFollowed] = useState({ q, cat, prov, sort });

  // State is set during render here, so React renders again at once, before the children see the
  // old choice. Recording the new parameters first is what ends this: on the next pass they are
  // equal and the block is skipped.
  if (q !== followed.q || cat !== followed.cat || prov !== followed.prov || sort !== followed.sort) {
    setFollowed({ q, cat, prov, sort });
    // A link without a text leaves alone what was typed.
    if (q !== undefined && q !== followed.q) setText(q);
    const isOther = cat !== followed.cat || prov !== followed.prov || sort !== followed.sort;
    // One given parameter is enough to replace all filter values: a link with just cat=health also
    // resets a provider type or order chosen before. When all three are gone, the present choice
    // stays.
    if (isOther && (cat ?? prov ?? sort) !== undefined) setValues(exploreValues({ cat, prov, sort }));
  }
  // Joined in the order q, cat, prov, sort, skipping those not given: q 'car' with cat 'motor'
  // makes 'car,motor'. It follows the link and not the person's edits, so typing does not remount
  // the list.
  return { text, setText, values, setValues, link: Object.values(followed).filter(Boolean).join() };
}

/**
 * Both groups are picked from the same institutions. A group without members gets no
 * FeaturedProviders, but its section is still rendered with the link to the full list.
 */
function Featured({ institutions }: { institutions: readonly InstitutionRecord[] }) {
  const { t } = useTranslation();
  const insurers = featuredInsurers(institutions);
  const brokers = featuredBrokers(institutions);
  return (
    <>
      <HeadedSection
        title={t('exploreFeaturedProviders')}
        action={t('seeAll')}
        onAction={() => router.push('/institutions/insurers')}
      >
        {insurers.length > 0 && <FeaturedProviders providers={insurers} />}
      </HeadedSection>
      <HeadedSection
        title={t('exploreLicensedBrokers')}
        action={t('seeAllBrokers')}
        onAction={() => router.push('/institutions/brokers')}
      >
        {brokers.length > 0 && <FeaturedProviders providers={brokers} kind="broker" />}
      </HeadedSection>
    </>
  );
}

/**
 * The categories arrive already narrowed by text and filters. Label and caption are joined for
 * screen readers, since the whole card is one target.
 */
function Popular({ categories }: { categories: readonly ProductCategory[] }) {
  const { t } = useTranslation();
  return (
    <HeadedSection title={t('explorePopularProducts')}>
      {categories.map((category) => (
        <Card
          key={category.id}
          accessibilityLabel={`${t(category.label)}. ${t(category.caption)}`}
          onPress={() => openCategory(category)}
          style={styles.row}
        >
          <CategoryThumbnail category={category} />
          <View style={styles.texts}>
            <Text type="label">{t(category.label)}</Text>
            <Text type="meta" color={colors.neutral600}>
              {t(category.caption)}
            </Text>
          </View>
          <Icon name="chevron-right" size={20} color={colors.neutral500} />
        </Card>
      ))}
    </HeadedSection>
  );
}

function RegisterEntry({ institutions }: { institutions: readonly InstitutionRecord[] }) {
  const { t } = useTranslation();
  const counts = officialCounts(institutions);
  // Covers the time before the register has loaded too, when there are no institutions to count,
  // so no banner with a zero appears.
  if (counts.insurers === 0) return null;
  // The counts fill the placeholders of the text, and the result is used for both the visible
  // title and the spoken label.
  const title = t('exploreRegisterEntry', counts);
  return (
    <Banner
      icon="shield-check"
      tint="green"
      title={title}
      body={t('exploreRegisterEntryBody')}
      label={`${title}. ${t('exploreRegisterEntryBody')}`}
      onPress={() => router.push('/institutions/insurers')}
    />
  );
}

interface NoProvidersProps {
  /**
   * The whole load state is needed, because an empty list can mean loading, failed, filtered away
   * or truly empty.
   */
  register: LoadState<InstitutionRecord[]>;
  /** Takes back what is searched and chosen, while anything is. */
  onClear?: () => void;
}

/**
 * The order of the checks matters. Data is looked at first, so once the register is there, a later
 * reload or its failure does not replace the answer about filters. Without data, loading goes
 * before the error, so a retry shows progress.
 */
function NoProviders({ register: { data, loading, error, reload }, onClear }: NoProvidersProps) {
  const { t } = useTranslation();
  if (!data && loading) return <LoadingState label={t('exploreLoadingProviders')} />;
  if (!data) return <ErrorState error={error} onRetry={reload} />;
  // The presence of onClear is the sign that a text or filter is set, so clearing is offered here
  // instead of loading again.
  if (onClear) {
    return (
      <EmptyState
        title={t('exploreNoResults')}
        message={t('exploreNoResultsBody')}
        action={t('clearSearch')}
        onPress={onClear}
      />
    );
  }
  // Loaded, not narrowed and still without rows: nothing is left to clear, so the action fetches
  // the register again.
  return (
    <EmptyState
      title={t('exploreNoProviders')}
      message={t('exploreNoProvidersBody')}
      action={t('retry')}
      onPress={reload}
    />
  );
}

/**
 * This and renderProvider stand outside the component, so the list receives the same functions on
 * every render.
 */
const idOf = ({ id }: InstitutionRecord) => id;

const renderProvider = ({ item }: { item: InstitutionRecord }) => <ProviderRow provider={item} />;

/**
 * In a category card the texts take the width between thumbnail and chevron, which keeps the
 * chevron at the right edge.
 */
const styles = StyleSheet.create({
  parts: { gap: space.x6 },
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: space.x1 },
});
