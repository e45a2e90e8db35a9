/*
 * Names what is being insured and offers a button that leads to the risk step of the quote. The
 * title is the first of the vehicle, the product name and a general wording that gives something.
 * The line beneath adds the quote number and whatever else the title leaves unsaid.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { QuoteRecord } from '@/core/domain/purchaseRecords';
import { riskFactsLabel, riskVehicleLabel } from '@/features/purchase/insuredObject';
import { useTranslation } from '@/i18n/useTranslation';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

interface Props {
  quote: QuoteRecord;
  /** The product line, in lower case. */
  product: string | null;
}

/** What the offers on the screen are for. */
export function QuoteCard({ quote, product }: Props) {
  const { t, td } = useTranslation();
  // Decides what goes where: when there is a vehicle it becomes the title, and the product name
  // moves down to the line beneath.
  const vehicle = riskVehicleLabel(quote.risk_facts);
  // The product forms the end of the translation key, so its letter case matters here, unlike in
  // the choice of the icon below. Without a product the name is empty and the title goes on to its
  // next choice.
  const name = product ? td(`qtProd_${product}`, product) : '';
  // With a vehicle this holds the product name and the quote number; without one, the label of the
  // risk facts and the number, since the name is then the title. Empty parts are dropped, so that
  // no dot is left without a neighbour.
  const facts = [vehicle ? name : riskFactsLabel(quote.risk_facts), quote.quote_number].filter(Boolean);
  return (
    <Card>
      <View style={styles.row}>
        <TintedIcon icon={product?.toLowerCase() === 'motor' ? 'car-front' : 'shield-check'} tint="gold" />
        <View style={styles.texts}>
          <Text type="cardTitle">{vehicle || name || t('insuranceOffer')}</Text>
          {facts.length > 0 && (
            <Text type="meta" color={colors.neutral600}>
              {facts.join(' · ')}
            </Text>
          )}
        </View>
      </View>
      <Button
        size="small"
        variant="secondary"
        icon="pencil"
        label={t('ofEditQuote')}
        onPress={() => router.push('/quote/risk')}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  texts: { flex: 1, gap: space.x1 },
});
