/*
 * Lays out insurers as cards in a horizontal scroll, each with its mark, its name and how many of
 * its products belong to the category. The count comes from productsOf, so products of other lines
 * are left out, and a press opens the insurer's profile by id. The list is shown as given: an
 * insurer without a matching product would still get a card.
 */
import { router } from 'expo-router';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { InstitutionRecord } from '@/core/api/institutions';
import type { ProductCategory } from '@/core/domain/categories';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { markOf } from '@/ui/art/institutionLogo';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { productsOf } from './lineProducts';

interface Props {
  category: ProductCategory;
  insurers: readonly InstitutionRecord[];
}

/** The insurers that offer a cover; each leads to its profile. */
export function ProviderCards({ category, insurers }: Props) {
  const { t } = useTranslation();
  // One has a text of its own; 0 and the rest put the number into the shared text.
  const countText = (count: number) => (count === 1 ? t('productsCountOne') : t('productsCount', { count }));
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      {insurers.map((insurer) => (
        <Card
          key={insurer.id}
          accessibilityLabel={insurer.name}
          onPress={() => router.push({ pathname: '/institutions/insurer/[id]', params: { id: insurer.id } })}
          style={styles.card}
        >
          <InstitutionMark size={48} {...markOf(insurer)} />
          <View style={styles.words}>
            <Text type="label">{insurer.name}</Text>
            <Text type="meta" color={colors.neutral600}>
              {countText(productsOf(insurer, category).length)}
            </Text>
          </View>
          <Icon name="chevron-right" color={colors.neutral400} />
        </Card>
      ))}
    </ScrollView>
  );
}

/**
 * The card needs a width of its own, as a horizontal scroll sets none for its children to fill;
 * the words then take what mark and chevron leave.
 */
const styles = StyleSheet.create({
  row: { gap: space.x3 },
  card: { width: 220, flexDirection: 'row', alignItems: 'center', padding: space.x3 },
  words: { flex: 1, gap: space.x1 },
});
