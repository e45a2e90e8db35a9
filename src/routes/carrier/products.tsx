/*
 * Lists the carrier's products as cards instead of plain rows. A card reports a changed product
 * through `onChanged`, and the change is put into the list's own load, so the page shows it
 * without the card knowing about the list.
 */
import { CarrierWorkspaceApi } from '@/core/api/carrierWorkspace';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { ProductCard } from '@/partner/carrier/ProductCard';
import { showChanged } from '@/ui/data/showChanged';
import { useLoad } from '@/ui/data/useLoad';
import { ListScreen } from '@/ui/list/ListScreen';

export default function CarrierProducts() {
  return (
    <CarrierGate module="products">
      <Products />
    </CarrierGate>
  );
}

function Products() {
  const { t } = useTranslation();
  // Kept in a variable because two places need the same load: the list draws it, and `showChanged`
  // writes the changed product into it.
  const products = useLoad(CarrierWorkspaceApi.products, [], 'products');
  return (
    <ListScreen
      list="carrier.products"
      title={t('caProducts')}
      subtitle={t('caProductsSubtitle')}
      records={products}
      loadingLabel={t('caLoadingProducts')}
      noneTitle={t('caNoProducts')}
      noneMessage={t('caNoProductsBody')}
      render={(product) => (
        <ProductCard
          key={product.id}
          product={product}
          onChanged={(changed) => showChanged(products, changed)}
        />
      )}
    />
  );
}
