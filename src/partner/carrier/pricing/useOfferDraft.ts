import { useState } from 'react';
import { buildCarrierOffer, toMinor } from '@/core/domain/pricingRequests';

interface OfferLine {
  readonly key: number;
  readonly label: string;
  readonly amount: string;
}

const EMPTY = { premium: '', tax: '', fee: '', validUntil: '', conditions: '' };

/** An offer while it is typed; it outlives the form, which may be closed and opened again. */
export function useOfferDraft() {
  const [texts, setTexts] = useState(EMPTY);
  const [lines, setLines] = useState<readonly OfferLine[]>([]);
  return {
    texts,
    lines,
    change: (changes: Partial<typeof EMPTY>) => setTexts((now) => ({ ...now, ...changes })),
    addLine: () => setLines((now) => [...now, { key: (now.at(-1)?.key ?? 0) + 1, label: '', amount: '' }]),
    changeLine: (key: number, changes: Partial<OfferLine>) =>
      setLines((now) => now.map((line) => (line.key === key ? { ...line, ...changes } : line))),
    removeLine: (key: number) => setLines((now) => now.filter((line) => line.key !== key)),
    /** What the lines come to as far as they read as amounts. */
    linesSum: lines.reduce((sum, { amount }) => sum + (toMinor(amount) ?? 0), 0),
    built: buildCarrierOffer({
      ...texts,
      lines: lines.map((line) => ({ ...line, code: '' })),
      conditions: texts.conditions.split('\n'),
    }),
  };
}

export type OfferDraft = ReturnType<typeof useOfferDraft>;
