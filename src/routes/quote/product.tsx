/*
 * Lets the customer pick the kind of cover to be quoted and leads on to the risk questions. A
 * choice is kept locally to mark the card and written to the shared insurance store for the later
 * steps. It can also come in through the route, in which case the card is marked but the customer
 * still confirms with the footer button.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useInsurance } from '@/core/purchase/useInsurance';
import { isProduct, PRODUCTS, type ProductId } from '@/features/purchase/products/products';
import { QuoteSteps } from '@/features/purchase/QuoteSteps';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { CtaBar } from '@/ui/brand/CtaBar';
import { RadioCard } from '@/ui/brand/RadioCard';
import { Button } from '@/ui/kit/Button';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Screen } from '@/ui/kit/Screen';
import { colors, space } from '@/ui/theme';

export default function Product() {
  const { t } = useTranslation();
  const { product } = useLocalSearchParams<{ product?: string }>();
  const setProduct = useInsurance((state) => state.setProduct);
  // Read from the route on the first render only, so the right card is marked at once. An unknown
  // or absent product leaves nothing chosen and no footer.
  const [chosen, setChosen] = useState(isProduct(product) ? product : null);

  // Carries the route's product into the store, which the initial state alone does not do, and
  // follows a later change of the parameter while the screen stays mounted. An unknown product
  // returns early and leaves an earlier choice untouched.
  useEffect(() => {
    if (!isProduct(product)) return;
    setChosen(product);
    setProduct(product);
  }, [product, setProduct]);

  // Serves both a tap on a card and the footer button. The store is written before the push, so
  // the next screen already finds the product there, and the local state keeps the card marked on
  // coming back.
  const choose = (id: ProductId) => {
    setChosen(id);
    setProduct(id);
    router.push({ pathname: '/quote/risk', params: { product: id } });
  };

  return (
    <Screen
      footer={
        chosen && (
          <CtaBar>
            <Button
              label={t('qtContinueWith', { product: t(`qtProd_${chosen}`).toLowerCase() })}
              icon="arrow-right"
              onPress={() => choose(chosen)}
            />
          </CtaBar>
        )
      }
    >
      <BrandHeader title={t('qtTitle')} subtitle={t('qtChooseCoverSub')} />
      <QuoteSteps current={0} />
      <View role="radiogroup" aria-label={t('qtChooseCover')} style={styles.cards}>
        {PRODUCTS.map(({ id, tint, icon }) => {
          const title = t(`qtProd_${id}`);
          return (
            <RadioCard
              key={id}
              selected={id === chosen}
              icon={icon}
              tint={tint}
              title={title}
              subtitle={t(`qtProdSub_${id}`)}
              onPress={() => choose(id)}
              aside={
                <Press
                  label={`${t('searchViewDetails')}: ${title}`}
                  hitSlop={8}
                  onPress={() => router.push({ pathname: '/quote/product/[id]', params: { id } })}
                  style={styles.info}
                >
                  <Icon name="info" size={20} color={colors.blue600} />
                </Press>
              }
            />
          );
        })}
      </View>
    </Screen>
  );
}

/**
 * A radius of half the 36 point side makes the info button a circle. Its hitSlop of 8 on each side
 * widens the touch area to 52 points.
 */
const styles = StyleSheet.create({
  cards: { gap: space.x3 },
  info: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
});
