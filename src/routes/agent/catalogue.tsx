import { SellableCatalogueScreen } from '@/partner/SellableCatalogueScreen';

export default function Catalogue() {
  return <SellableCatalogueScreen />;
}
