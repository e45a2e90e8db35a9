/*
 * Wraps the load state of an offer in a `StatePanel`, with its own texts for loading and for no
 * offer. Once an offer is held, the hero comes first and then whatever `children` returns for it;
 * as a function it receives the offer itself, so callers need no check for `null`. The note above
 * the panel gets the same load state.
 */
import type { ReactNode } from 'react';
import type { SettlementOffer } from '@/core/api/claims';
import { useTranslation } from '@/i18n/useTranslation';
import { StatePanel } from '@/ui/data/StatePanel';
import type { LoadState } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { SettlementHero } from './SettlementHero';

interface Props {
  offer: LoadState<SettlementOffer | null>;
  children: (offer: SettlementOffer) => ReactNode;
}

/** What the insurer offers, once it does, and what a screen says about it. */
export function SettlementPanel({ offer, children }: Props) {
  const { t } = useTranslation();
  return (
    <>
      <StaleNote record={offer} />
      <StatePanel
        {...offer}
        loadingLabel={t('settleLoading')}
        emptyTitle={t('settleNone')}
        emptyMessage={t('settleNoneBody')}
      >
        {(held) => (
          <>
            <SettlementHero offer={held} />
            {children(held)}
          </>
        )}
      </StatePanel>
    </>
  );
}
