/*
 * Shows insurers or brokers in a carousel, two cards to a page, with dots below when there is more
 * than one page. The card width is derived from the window, the page width from the card width,
 * and `useCarousel` gets both the number of pages and their width. The first page is drawn
 * directly, the rest inside `Later`.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { InstitutionRecord } from '@/core/api/institutions';
import { useTranslation } from '@/i18n/useTranslation';
import { Later } from '@/ui/Later';
import { CONTENT_MAX_WIDTH, colors, space } from '@/ui/theme';
import { ProviderCard } from './ProviderCard';
import { useCarousel } from './useCarousel';
import { useInstitutionWords } from './useInstitutionWords';

interface Props {
  /** In the order in which they are shown. */
  providers: readonly InstitutionRecord[];
  /**
   * Chooses the line below the name: the register number for a broker, the product count for an
   * insurer, or the word for the kind when that is missing.
   */
  kind?: 'insurer' | 'broker';
}

const CARDS_ON_A_PAGE = 2;
const GAP = space.x3;

export function FeaturedProviders({ providers, kind = 'insurer' }: Props) {
  const { t } = useTranslation();
  const { productCount, registerNumber } = useInstitutionWords();
  const window = useWindowDimensions();
  // What is left of the content column after a margin of `space.x5` on either side.
  const visible = Math.min(window.width, CONTENT_MAX_WIDTH) - 2 * space.x5;
  // Rounded down so that two cards and their gap never exceed the visible width. With 350 visible
  // and a gap of 12, a card is 169 wide.
  const width = Math.floor((visible - GAP) / CARDS_ON_A_PAGE);
  // Counts the gap after the second card too, as the next page starts behind it: 2 * (169 + 12) =
  // 362.
  const pageWidth = CARDS_ON_A_PAGE * (width + GAP);
  // Five providers make three pages; an empty list still makes one, which shows no dots.
  const pages = Math.max(1, Math.ceil(providers.length / CARDS_ON_A_PAGE));
  const { scroller, scrolling, page } = useCarousel(pages, pageWidth);

  const card = (provider: InstitutionRecord) => (
    <ProviderCard
      key={provider.id}
      provider={provider}
      detail={(kind === 'broker' ? registerNumber(provider) : productCount(provider)) ?? t(kind)}
      width={width}
    />
  );

  return (
    <View style={styles.carousel}>
      <ScrollView
        ref={scroller}
        {...scrolling}
        // A last page with one card is as wide as the others, so that it can be scrolled to.
        contentContainerStyle={[styles.cards, { minWidth: pages * pageWidth - GAP }]}
      >
        {providers.slice(0, CARDS_ON_A_PAGE).map(card)}
        <Later>{providers.slice(CARDS_ON_A_PAGE).map(card)}</Later>
      </ScrollView>
      {pages > 1 && (
        <View aria-hidden style={styles.dots}>
          {Array.from({ length: pages }, (_, index) => (
            <View key={String(index)} style={[styles.dot, index === page && styles.current]} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  carousel: { gap: space.x3 },
  cards: { gap: GAP },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: space.x2 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.neutral300 },
  current: { width: 16, backgroundColor: colors.gold500 },
});
