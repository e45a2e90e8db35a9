import type { ComponentProps } from 'react';
import { isProviderNotConfigured } from '@/core/domain/errors';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { MaybePaid } from './MaybePaid';
import { ProviderNotConfigured } from './ProviderNotConfigured';
import { MaybePaidError } from './samePurchase';

interface Props extends ComponentProps<typeof ErrorCard> {
  /** Where the error itself offers no second try, but the person may have a question to answer first. */
  onPay?: () => void;
}

/** Why a payment could not be started or followed. */
export function PaymentError({ error, onPay, ...card }: Props) {
  if (!error) return null;
  if (error instanceof MaybePaidError) return <MaybePaid error={error} onPay={onPay ?? card.onRetry} />;
  if (isProviderNotConfigured(error)) return <ProviderNotConfigured error={error} />;
  return <ErrorCard error={error} {...card} />;
}
