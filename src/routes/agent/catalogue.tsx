/*
 * Gives the shared catalogue screen isSoldByAgents as its test for what is sold here.
 */
import { SellableCatalogueScreen } from '@/partner/SellableCatalogueScreen';
import { isSoldByAgents } from '@/partner/saleProducts';

export default function Catalogue() {
  return <SellableCatalogueScreen isSoldHere={isSoldByAgents} />;
}
