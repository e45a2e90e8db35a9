import { normalizeCoverage } from '@/core/domain/coverage';
import { num } from '@/core/domain/num';
import type { OfferRecord } from '@/core/domain/purchaseRecords';

/** Francs of cover for each franc of price. */
export function valueScore(offer: OfferRecord): number {
  const total = num(offer.total_minor) ?? 0;
  return total > 0 ? normalizeCoverage(offer.coverage_snapshot).coverTotalMinor / total : 0;
}

/** Null when no offer states what it covers up to. */
export function bestValueOfferId(offers: readonly OfferRecord[]): string | null {
  let best = { id: null as string | null, score: 0 };
  for (const offer of offers) {
    const score = valueScore(offer);
    if (score > best.score) best = { id: offer.id, score };
  }
  return best.id;
}
