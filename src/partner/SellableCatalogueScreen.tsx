/*
 * Lists the catalogue of a partner by product line, one card for each line. The loaded products
 * are grouped in the language of the screen, and each product shows its name, whether it can be
 * sold, its facts and, when blocked, the reasons. Pulling down loads the catalogue again.
 */
import { StyleSheet, View } from 'react-native';
import { DistributionApi, type SellableProduct } from '@/core/api/distribution';
import { listOf } from '@/core/domain/json';
import { catalogueName, commissionPercent, groupCatalogue } from '@/core/domain/sellableCatalogue';
import { useTranslation } from '@/i18n/useTranslation';
import { AppHeader } from '@/ui/brand/AppHeader';
import { StatePanel } from '@/ui/data/StatePanel';
import { useLoad } from '@/ui/data/useLoad';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * Without `isSoldHere` every line counts as sold in the app, and the note that clients buy it
 * themselves does not appear.
 */
interface Props {
  /** Whether the partner sells a line in the app; clients buy the others themselves. */
  isSoldHere?: (line: string) => boolean;
}

/** What a partner may sell, what not and why, by product line. */
export function SellableCatalogueScreen({ isSoldHere = () => true }: Props) {
  const { t, td, language } = useTranslation();
  // The function is passed by reference and not wrapped in a new one here, so the loader is the
  // same at each drawing.
  const catalogue = useLoad(DistributionApi.catalogue);
  return (
    <Screen onRefresh={catalogue.reload}>
      <AppHeader back title={t('catTitle')} subtitle={t('catSubtitle')} />
      <StatePanel
        {...catalogue}
        loadingLabel={t('catLoading')}
        emptyTitle={t('catEmpty')}
        emptyMessage={t('catEmptyBody')}
      >
        {(products) =>
          groupCatalogue(products, language).map(({ line, items }) => (
            <Card key={line}>
              <Text type="cardTitle" role="heading" aria-level={2}>
                {td(`line_${line}`, line)}
              </Text>
              {!isSoldHere(line) && <Text>{t('catClientsBuy')}</Text>}
              {items.map((product) => (
                <Product key={product.product_id} product={product} />
              ))}
            </Card>
          ))
        }
      </StatePanel>
    </Screen>
  );
}

function Product({ product }: { product: SellableProduct }) {
  const { t, td, language } = useTranslation();
  const { carrier_name, requires_carrier_approval, sellable, reasons } = product;
  // Basis points are hundredths of a percent: 1250 stand for 12.5 %. A falsy result drops the
  // commission from the facts below.
  const rate = commissionPercent(product.commission_basis_points, language);
  // Entries may be null, false or empty; `Line` leaves those out, so no check is needed here.
  const facts = [
    carrier_name,
    rate && t('catCommission', { rate }),
    requires_carrier_approval && t('catApproval'),
  ];
  // Reasons count only for a blocked product, even if a sellable one comes with some. A reason
  // without a text of its own is shown as its code in words.
  const why = sellable ? [] : listOf(reasons).map((reason) => td(`sellReason_${reason}`, reason));
  return (
    <View style={styles.product}>
      <View style={styles.head}>
        <Text type="label" style={styles.name}>
          {catalogueName(product, language)}
        </Text>
        <StatusChip
          label={t(sellable ? 'catSellable' : 'catBlocked')}
          tone={sellable ? 'success' : 'neutral'}
        />
      </View>
      <Line parts={facts} />
      <Line parts={why} />
    </View>
  );
}

/**
 * Joins what there is: a carrier, no rate and a needed approval give "carrier · approval", without
 * a doubled dot. When nothing is left the result is null and not an empty text, which would still
 * take up the gap of the column.
 */
function Line({ parts }: { parts: readonly unknown[] }) {
  const line = parts.filter(Boolean).join(' · ');
  return line ? (
    <Text type="meta" color={colors.neutral600}>
      {line}
    </Text>
  ) : null;
}

const styles = StyleSheet.create({
  product: { gap: space.x1, paddingTop: space.x3, borderTopWidth: 1, borderTopColor: colors.neutral100 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: space.x2 },
  name: { flex: 1 },
});
