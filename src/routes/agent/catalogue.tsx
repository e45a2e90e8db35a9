import { isSoldByAgents } from '@/partner/agent/saleProducts';
import { SellableCatalogueScreen } from '@/partner/SellableCatalogueScreen';

export default function Catalogue() {
  return <SellableCatalogueScreen isSoldHere={isSoldByAgents} />;
}
