/*
 * Draws ready-made matches as up to four sections: kinds of cover, offers, insurers and brokers.
 * LocalResults decides which sections the scope lets through. The first two become cards that
 * share one pair of buttons, the last two become sideways strips, and presses go to the router.
 * When no section has anything to show, nothing is drawn, so a message for an empty result is up
 * to the caller.
 */
import { type Href, router } from 'expo-router';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { InstitutionRecord } from '@/core/api/institutions';
import type { ProductCategory } from '@/core/domain/categories';
import { humanizeCode } from '@/core/domain/text';
import { CategoryThumbnail } from '@/features/policies/CategoryThumbnail';
import { insurersOf } from '@/features/purchase/products/lineProducts';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionLine } from '@/ui/art/InstitutionLine';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { markOf } from '@/ui/art/institutionLogo';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ChipRow } from '@/ui/kit/ChipRow';
import { Tag } from '@/ui/kit/Tag';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { institutionRoute } from '../institutionRoute';
import { ProviderCard } from '../ProviderCard';
import { useInstitutionWords } from '../useInstitutionWords';
import type { LocalMatches, OfferMatch, SearchScope } from './results';

interface Props {
  /**
   * Only put into the titles of the strips; nothing is matched against it again here.
   */
  query: string;
  scope: SearchScope;
  matches: LocalMatches;
  /**
   * The list each product card picks its insurers from. It is separate from matches.providers,
   * which the query has narrowed, so a card can show insurers whose names don't fit the query.
   */
  insurers: readonly InstitutionRecord[];
}

/** What a customer finds besides their own records. */
export function LocalResults({ query, scope, matches, insurers }: Props) {
  const { t } = useTranslation();
  const { productCount, registerNumber } = useInstitutionWords();
  const { products, offers, providers, brokers } = matches;
  // Products and offers share the scope "products", so choosing it can show both sections. An
  // empty list hides its section together with the heading, and a scope for server records, such
  // as "policies", hides all four.
  const shows = (own: SearchScope, found: readonly unknown[]) =>
    found.length > 0 && (scope === 'all' || scope === own);

  // The key of an offer joins the insurer's id and the product's, so two insurers may use the same
  // product id without a clash.
  return (
    <>
      {shows('products', products) && (
        <HeadedSection title={`${t('searchInsuranceProducts')} (${products.length})`}>
          {products.map((category) => (
            <ProductCard key={category.id} category={category} insurers={insurersOf(category, insurers)} />
          ))}
        </HeadedSection>
      )}
      {shows('products', offers) && (
        <HeadedSection title={`${t('searchOffersTitle')} (${offers.length})`}>
          {offers.map((offer) => (
            <OfferCard key={`${offer.insurer.id} ${offer.product.id}`} offer={offer} />
          ))}
        </HeadedSection>
      )}
      {shows('providers', providers) && (
        <Strip
          title={t('searchProvidersMatching', { q: query })}
          all="/institutions/insurers"
          found={providers}
          detailOf={(insurer) => productCount(insurer) ?? insurer.city ?? ''}
        />
      )}
      {shows('brokers', brokers) && (
        <Strip
          title={t('searchBrokersMatching', { q: query })}
          all="/institutions/brokers"
          found={brokers}
          detailOf={(broker) => registerNumber(broker) ?? t('broker')}
        />
      )}
    </>
  );
}

/**
 * An offer whose line code fits no category has none to pass on. The same screen then opens
 * without the product parameter.
 */
const quote = (category: ProductCategory | null) =>
  router.push(category ? { pathname: '/quote/product', params: { product: category.id } } : '/quote/product');

/**
 * Limits the marks, not the number told beside them: with 5 insurers a product card draws 3 marks
 * and still says 5.
 */
const MARKS = 3;

function ProductCard({
  category,
  insurers,
}: {
  category: ProductCategory;
  insurers: readonly InstitutionRecord[];
}) {
  // td is given a key made from the category's id at run time, along with the translated label as
  // the words to fall back on.
  const { t, td } = useTranslation();
  const label = t(category.label);
  // The row of insurers is left out when there are none, so the card never tells of zero
  // providers.
  return (
    <Card>
      <View style={styles.row}>
        <CategoryThumbnail category={category} />
        <View style={styles.texts}>
          <Text type="caption" color={colors.blue600}>
            {t('searchProductKicker', { line: label.toUpperCase() })}
          </Text>
          <Text type="cardTitle">{td(`lineFamily_${category.id}`, label)}</Text>
          <Text type="meta" color={colors.neutral600}>
            {t(category.caption)}
          </Text>
        </View>
      </View>
      {insurers.length > 0 && (
        <View style={styles.row}>
          {insurers.slice(0, MARKS).map((insurer) => (
            <InstitutionMark key={insurer.id} size={32} {...markOf(insurer)} />
          ))}
          <Text type="meta" color={colors.neutral700} style={styles.texts}>
            {t('pdLicensedProviders', { count: insurers.length })}
          </Text>
        </View>
      )}
      <Ways
        of={label}
        details={{ pathname: '/quote/product/[id]', params: { id: category.id } }}
        onQuote={() => quote(category)}
      />
    </Card>
  );
}

function OfferCard({ offer: { product, insurer, category } }: { offer: OfferMatch }) {
  const { t } = useTranslation();
  // The category's label comes first, then the line code in readable form. If that leaves no
  // words, the row of chips is dropped rather than drawn around an empty tag.
  const kind = category ? t(category.label) : humanizeCode(product.line_code ?? '');
  // The details of an offer lead to its insurer, while those of a product card lead to the
  // product.
  return (
    <Card>
      <View style={styles.row}>
        <CategoryThumbnail category={category} size={44} />
        <View style={styles.texts}>
          <Text type="label">{product.name}</Text>
          <InstitutionLine {...markOf(insurer)} name={insurer.short_name || insurer.name} />
        </View>
      </View>
      {kind !== '' && (
        <ChipRow>
          <Tag label={kind} />
        </ChipRow>
      )}
      <Ways of={product.name ?? ''} details={institutionRoute(insurer)} onQuote={() => quote(category)} />
    </Card>
  );
}

/** `of` tells screen readers apart what every card offers. */
function Ways({ of, details, onQuote }: { of: string; details: Href; onQuote: () => void }) {
  const { t } = useTranslation();
  // Ways opens the details itself but leaves the quote to the card, which knows the category. Both
  // buttons grow to fill the row and wrap when they don't fit side by side.
  return (
    <View style={styles.ways}>
      <Button
        size="small"
        variant="secondary"
        label={t('searchViewDetails')}
        hint={of}
        onPress={() => router.push(details)}
        style={styles.way}
      />
      <Button size="small" label={t('searchGetQuote')} hint={of} onPress={onQuote} style={styles.way} />
    </View>
  );
}

interface StripProps {
  title: string;
  /**
   * The full list behind "see all". It is opened as it stands, without the query.
   */
  all: Href;
  found: readonly InstitutionRecord[];
  /**
   * Must give a string, hence the empty one for an insurer with neither a product count nor a
   * city.
   */
  detailOf: (provider: InstitutionRecord) => string;
}

const CARD_WIDTH = 168;

function Strip({ title, all, found, detailOf }: StripProps) {
  const { t } = useTranslation();
  // A ScrollView draws all its children at once, so the cost of a strip grows with the number
  // found.
  return (
    <HeadedSection title={title} action={t('seeAll')} onAction={() => router.push(all)}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
        {found.map((provider) => (
          <ProviderCard
            key={provider.id}
            provider={provider}
            detail={detailOf(provider)}
            width={CARD_WIDTH}
          />
        ))}
      </ScrollView>
    </HeadedSection>
  );
}

/**
 * In texts, flex: 1 takes the width that the picture beside it leaves, so long names wrap within
 * the card.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  texts: { flex: 1, gap: space.x1 },
  ways: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2 },
  way: { flexGrow: 1 },
  strip: { gap: space.x3 },
});
