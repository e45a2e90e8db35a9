/*
 * Shows the not-built notice in place of a catalogue.
 */
import { NotBuilt } from '@/runtime/NotBuilt';

export default function SellableCatalogueScreen() {
  return <NotBuilt />;
}
