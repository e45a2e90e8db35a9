import { router } from 'expo-router';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { InstitutionRecord } from '@/core/api/institutions';
import { type Translator, useTranslation } from '@/i18n/useTranslation';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { institutionLogo } from '@/ui/art/institutionLogo';
import { Card } from '@/ui/kit/Card';
import { Text } from '@/ui/Text';
import { CONTENT_MAX_WIDTH, colors, space } from '@/ui/theme';
import { useCarousel } from './useCarousel';

interface Props {
  /** In the order in which they are shown. */
  providers: readonly InstitutionRecord[];
  kind?: 'insurer' | 'broker';
}

const CARDS_ON_A_PAGE = 2;
const GAP = space.x3;

export function FeaturedProviders({ providers, kind = 'insurer' }: Props) {
  const { t } = useTranslation();
  const window = useWindowDimensions();
  const visible = Math.min(window.width, CONTENT_MAX_WIDTH) - 2 * space.x5;
  const width = Math.floor((visible - GAP) / CARDS_ON_A_PAGE);
  const pageWidth = CARDS_ON_A_PAGE * (width + GAP);
  const pages = Math.max(1, Math.ceil(providers.length / CARDS_ON_A_PAGE));
  const { scroller, scrolling, page } = useCarousel(pages, pageWidth);

  return (
    <View style={styles.carousel}>
      <ScrollView
        ref={scroller}
        {...scrolling}
        // A last page with one card is as wide as the others, so that it can be scrolled to.
        contentContainerStyle={[styles.cards, { minWidth: pages * pageWidth - GAP }]}
      >
        {providers.map((provider) => (
          <ProviderCard
            key={provider.id}
            provider={provider}
            detail={detailOf(provider, kind, t)}
            width={width}
            onPress={() =>
              router.push({
                pathname: kind === 'broker' ? '/institutions/broker/[id]' : '/institutions/insurer/[id]',
                params: { id: provider.id },
              })
            }
          />
        ))}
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

function detailOf(
  { products, regulator_number }: InstitutionRecord,
  kind: Props['kind'],
  t: Translator['t'],
): string {
  if (kind === 'broker') {
    return regulator_number ? t('regulatorNumber', { number: regulator_number }) : t('broker');
  }
  const count = products?.length ?? 0;
  if (count === 0) return t('insurer');
  return count === 1 ? t('productsCountOne') : t('productsCount', { count });
}

interface CardProps {
  provider: InstitutionRecord;
  detail: string;
  width: number;
  onPress: () => void;
}

function ProviderCard({ provider, detail, width, onPress }: CardProps) {
  return (
    <Card
      onPress={onPress}
      accessibilityLabel={`${provider.name}. ${detail}`}
      style={[styles.card, { width }]}
    >
      <InstitutionMark size={52} logoUrl={institutionLogo(provider)} initials={provider.initials} />
      <Text type="label" numberOfLines={2} style={styles.name}>
        {provider.name}
      </Text>
      <Text type="meta" numberOfLines={1} color={colors.neutral600}>
        {detail}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  carousel: { gap: space.x3 },
  cards: { gap: GAP },
  card: { alignItems: 'center', gap: space.x2 },
  name: { flexGrow: 1, textAlign: 'center' },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: space.x2 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: colors.neutral300 },
  current: { width: 16, backgroundColor: colors.gold500 },
});
