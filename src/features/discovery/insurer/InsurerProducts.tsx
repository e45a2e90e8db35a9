/*
 * Shows what an insurer sells as a row of category tiles above a grid of product cards. The tiles
 * come from categoriesOf, which pairs each category with its first product, so pressing a tile
 * asks for a quote on that product. A null quoting removes the tiles and makes the cards plain to
 * read, with nothing to press. The only state is whether the grid is unfolded, and it does not
 * affect the tiles.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { InstitutionProduct } from '@/core/api/institutions';
import { productCategory } from '@/core/domain/categories';
import { CategoryThumbnail } from '@/features/policies/CategoryThumbnail';
import { CategoryTile } from '@/features/purchase/products/CategoryTile';
import { useTranslation } from '@/i18n/useTranslation';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import type { Quoting } from '../useQuoting';
import { categoriesOf } from './insurerFacts';

interface Props {
  /**
   * Shown in the order given, with no sorting here. That order decides which cards stand in the
   * folded grid and which product a tile quotes.
   */
  products: readonly InstitutionProduct[];
  /** Null: the person cannot buy here, so that products are only told about. */
  quoting: Quoting;
}

const SHOWN_AT_FIRST = 2;

/** What the insurer sells on the marketplace, by category and one by one. */
export function InsurerProducts({ products, quoting }: Props) {
  const { t } = useTranslation();
  // Once true, the grid calls slice(0, undefined), which returns the whole list.
  const [all, setAll] = useState(false);
  // Taken from the full list and not from the cards on show, so a category keeps its tile while
  // its products are folded away.
  const categories = categoriesOf(products);
  // With two products there is nothing to unfold and the heading gets no action; with three, one
  // card is held back and the action appears.
  const hasMore = products.length > SHOWN_AT_FIRST;

  return (
    <>
      {quoting && categories.length > 0 && (
        <HeadedSection title={t('insurerCategories')} action={t('seeAll')} onAction={quoting.compare}>
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tiles}>
            {categories.map(({ category, product }) => (
              <CategoryTile key={category.id} category={category} onPress={() => quoting.quote(product)} />
            ))}
          </ScrollView>
        </HeadedSection>
      )}
      <HeadedSection
        title={t('insurerFeaturedProducts')}
        action={hasMore ? t(all ? 'insurerShowLess' : 'seeAll') : undefined}
        onAction={() => setAll(!all)}
      >
        {products.length === 0 && (
          <Card>
            <Text type="cardTitle">{t('noPlatformProducts')}</Text>
            <Text color={colors.neutral700}>{t('noPlatformProductsBody')}</Text>
          </Card>
        )}
        <View style={styles.grid}>
          {products.slice(0, all ? undefined : SHOWN_AT_FIRST).map((product) => (
            <ProductCard
              key={product.id}
              product={product}
              onPress={quoting ? () => quoting.quote(product) : undefined}
            />
          ))}
        </View>
      </HeadedSection>
    </>
  );
}

/**
 * The presence of onPress also tells the card how to look: without it, the chevron and the closing
 * caption are left out.
 */
function ProductCard({ product, onPress }: { product: InstitutionProduct; onPress?: () => void }) {
  const { t } = useTranslation();
  const { name, line_code } = product;
  // Given the same two arguments as in categoriesOf, so a card and its tile agree on the category.
  const category = productCategory(name, line_code);
  // A product outside the known categories shows its raw line code; when that is missing too, no
  // chip is drawn.
  const kind = category ? t(category.label) : line_code;
  return (
    <Card
      onPress={onPress}
      accessibilityLabel={[name, t('compareThisProduct')].filter(Boolean).join('. ')}
      style={styles.product}
    >
      <View style={styles.head}>
        <CategoryThumbnail category={category} size={44} />
        {onPress && <Icon name="chevron-right" size={20} color={colors.neutral500} />}
      </View>
      <Text type="label" numberOfLines={3} style={styles.name}>
        {name}
      </Text>
      {kind && <StatusChip label={kind} tone="info" />}
      {onPress && (
        <Text type="caption" color={colors.blue600}>
          {t('compareThisProduct')}
        </Text>
      )}
    </Card>
  );
}

/**
 * Each card asks for a width of 140 and grows from there, so a row holds as many as fit and a card
 * alone in its row stretches across it.
 */
const styles = StyleSheet.create({
  tiles: { gap: space.x4, paddingHorizontal: space.x2 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x3 },
  product: { flexGrow: 1, flexBasis: 140 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  name: { flexGrow: 1 },
});
