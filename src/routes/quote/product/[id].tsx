/*
 * Presents one kind of cover: its description, main benefits, exclusions and the insurers that
 * offer it. Two independent loads feed the page, one for insurers and one for catalogue lines, and
 * both are narrowed to the category matching the route's id. Missing catalogue data only thins out
 * the page, while trouble with the insurers shows in their own section. From here the customer
 * goes straight to the risk questions or back to the product choice with this product marked.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CatalogueApi } from '@/core/api/catalogue';
import { InstitutionsApi } from '@/core/api/institutions';
import { CATEGORIES } from '@/core/domain/categories';
import { localized } from '@/core/domain/text';
import type { BrandTint } from '@/core/domain/tones';
import { useInsurance } from '@/core/purchase/useInsurance';
import { catalogueLine, coverNames, insurersOf } from '@/features/purchase/products/lineProducts';
import { ProductHero } from '@/features/purchase/products/ProductHero';
import { ProviderCards } from '@/features/purchase/products/ProviderCards';
import { isProduct, type ProductId } from '@/features/purchase/products/products';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CheckList } from '@/ui/brand/CheckList';
import { CtaBar } from '@/ui/brand/CtaBar';
import { IconTile } from '@/ui/brand/IconTile';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { EmptyState } from '@/ui/data/EmptyState';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import type { IconName } from '@/ui/kit/iconPaths';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * Given out by position, not by what a cover means. The length also caps the tiles: of 8 covers, 5
 * become tiles, while the list further down names 6.
 */
const BENEFIT_ICONS: readonly IconName[] = ['shield-check', 'wrench', 'users', 'file-text', 'map-pin'];
/**
 * Runs parallel to the icons, so the two lists should be kept at the same length.
 */
const BENEFIT_TINTS: readonly BrandTint[] = ['blue', 'gold', 'blue', 'red', 'green'];
/** The lists of covers and exclusions are a foretaste; the offers name them all. */
const LISTED = 6;

/**
 * Only a known product gets past this check, which is what lets Product take a ProductId. The key
 * gives each product its own instance, so nothing loaded or held for one carries over to the next.
 */
export default function ProductDetail() {
  const { t } = useTranslation();
  const { id } = useLocalSearchParams<{ id: string }>();
  if (isProduct(id)) return <Product key={id} id={id} />;
  return (
    <Screen>
      <BrandHeader title={t('qtChooseCover')} />
      <EmptyState
        title={t('pdUnknown')}
        message={t('qtChooseCoverSub')}
        action={t('qtChooseCover')}
        onPress={() => router.replace('/quote/product')}
      />
    </Screen>
  );
}

function Product({ id }: { id: ProductId }) {
  const { t, language } = useTranslation();
  const setProduct = useInsurance((state) => state.setProduct);
  // Errors and loading of this request are shown by the StatePanel further down, which receives
  // the whole result.
  const insurers = useLoad(() => InstitutionsApi.list('insurer'));
  // A failure becomes an empty catalogue, so it is not reported: the hero falls back to its
  // standard text and the benefits and lists are left out. The page looks the same while the lines
  // are still loading.
  const catalogue = useLoad(() => CatalogueApi.lines().catch(() => []));

  const category = CATEGORIES.find((candidate) => candidate.id === id);
  // Has to stay below the hooks, which must run in the same order on every render.
  if (!category) return null;
  // Empty until the insurers have arrived, so the banner with the count stays away at first. It
  // can also be empty after a successful load, when no insurer matches the category; the panel's
  // isEmpty is therefore always false and its content handles that case.
  const providers = insurersOf(category, insurers.data ?? []);
  const line = catalogueLine(category, catalogue.data ?? []);
  // The line may be undefined, in which case the missing coverages are passed on and covers is
  // expected to be a list all the same, as its length is read below.
  const covers = coverNames(line?.coverages, language);
  const exclusions = coverNames(line?.exclusions, language);

  // Sets the product before moving on, as the product screen does for a tapped card. The compare
  // button needs no such step, because the product screen takes the id from its route and writes
  // it to the store.
  const startQuote = () => {
    setProduct(id);
    router.push({ pathname: '/quote/risk', params: { product: id } });
  };
  const seeInsurers = () => router.push('/institutions/insurers');

  return (
    <Screen
      footer={
        <CtaBar>
          <View style={styles.buttons}>
            <Button
              variant="secondary"
              icon="chart-column"
              label={t('pdCompareOffers')}
              onPress={() => router.push({ pathname: '/quote/product', params: { product: id } })}
              style={styles.button}
            />
            <Button
              variant="gold"
              icon="arrow-right"
              label={t('searchGetQuote')}
              onPress={startQuote}
              style={styles.button}
            />
          </View>
        </CtaBar>
      }
    >
      <BrandHeader title={t(`lineFamily_${id}`)} subtitle={t(category.caption)} />
      <ProductHero
        category={category}
        body={localized(line?.description, language) || t('pdHeroBody')}
        insurers={providers}
      />
      {providers.length > 0 && (
        <Banner
          icon="shield-check"
          title={t('pdLicensedProviders', { count: providers.length })}
          onPress={seeInsurers}
        />
      )}

      {covers.length > 0 && (
        <View style={styles.section}>
          <SectionHeading title={t('pdKeyBenefits')} />
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tiles}>
            {covers.slice(0, BENEFIT_ICONS.length).map((cover, index) => (
              <View key={index} style={styles.tile}>
                <IconTile
                  icon={BENEFIT_ICONS[index] ?? 'shield-check'}
                  tint={BENEFIT_TINTS[index]}
                  label={cover}
                  onPress={startQuote}
                  style={styles.benefit}
                />
              </View>
            ))}
          </ScrollView>
        </View>
      )}
      {covers.length + exclusions.length > 0 && (
        <View style={styles.lists}>
          <CoverList title={t('pdWhatsCovered')} items={covers} />
          <CoverList excluded title={t('pdExclusions')} items={exclusions} />
        </View>
      )}

      <View style={styles.section}>
        <SectionHeading
          title={t('pdTopProviders', { product: t(category.label) })}
          action={t('seeAll')}
          onAction={seeInsurers}
        />
        <StatePanel {...insurers} loadingLabel={t('exploreLoadingProviders')} isEmpty={() => false}>
          {() =>
            providers.length > 0 ? (
              <ProviderCards category={category} insurers={providers} />
            ) : (
              <>
                <Text color={colors.neutral600}>{t('pdNoProviders')}</Text>
                <Button label={t('searchGetQuote')} onPress={startQuote} />
              </>
            )
          }
        </StatePanel>
      </View>
    </Screen>
  );
}

interface CoverListProps {
  title: string;
  items: readonly string[];
  excluded?: boolean;
}

/**
 * Draws nothing for an empty list, so the caller can show both as soon as either has entries.
 * Beyond the first LISTED items the rest are dropped without a hint.
 */
function CoverList({ title, items, excluded = false }: CoverListProps) {
  if (items.length === 0) return null;
  return (
    <Card style={styles.list}>
      <Text type="label" role="heading" aria-level={2}>
        {title}
      </Text>
      <CheckList
        compact
        mark={excluded ? 'x' : 'check'}
        tint={excluded ? 'red' : 'gold'}
        items={items.slice(0, LISTED)}
      />
    </Card>
  );
}

/**
 * The two lists share a row while it has room for 160 points each plus the gap, so 320 and the gap
 * in all; on a narrower row the second wraps below and flexGrow stretches each to the full width.
 * The fixed tile width keeps the benefits equally wide inside the horizontal scroll.
 */
const styles = StyleSheet.create({
  section: { gap: space.x3 },
  tiles: { gap: space.x3 },
  tile: { width: 104 },
  // Room for a long word, such as "Responsabilité".
  benefit: { paddingHorizontal: 2 },
  lists: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x3 },
  list: { flexGrow: 1, flexBasis: 160 },
  buttons: { flexDirection: 'row', gap: space.x3 },
  button: { flex: 1 },
});
