import { useInsurance } from '@/core/purchase/useInsurance';
import { SentToInsurerCard } from '@/features/purchase/savedQuotes/SentToInsurerCard';
import type { SentToInsurer } from '@/features/purchase/savedQuotes/useSentToInsurer';
import { useTranslation } from '@/i18n/useTranslation';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';

interface Props {
  quoteId: string;
  sent: SentToInsurer;
  /** Asks again how far the insurers are. */
  onLook: () => Promise<void>;
}

/** Insurers who price by hand answer one after the other: who is still at it, and a look whether more have. */
export function AwaitedOffers({ quoteId, sent, onLook }: Props) {
  const { t } = useTranslation();
  const look = useAction();
  return (
    <SentToInsurerCard sent={sent}>
      <Button
        variant="secondary"
        icon="refresh-cw"
        label={t('pmRefresh')}
        loading={look.running}
        onPress={() =>
          void look.run(() => Promise.all([useInsurance.getState().loadQuote(quoteId), onLook()]))
        }
      />
      <ActionError error={look.error} fallback={t('ofUpdateFailed')} />
    </SentToInsurerCard>
  );
}
