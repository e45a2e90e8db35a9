import type { ComponentProps } from 'react';
import { isProviderNotConfigured } from '@/core/domain/errors';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { MaybeInsured } from './MaybeInsured';
import { MaybePaid } from './MaybePaid';
import { ProviderNotConfigured } from './ProviderNotConfigured';
import { MaybeInsuredError, MaybePaidError } from './samePurchase';

interface Props extends ComponentProps<typeof ErrorCard> {
  /** Where the error itself offers no second try, but the person may have a question to answer first. */
  onPay?: () => void;
}

/** Why a payment could not be started or followed. */
export function PaymentError({ error, onPay, ...card }: Props) {
  if (!error) return null;
  const pay = onPay ?? card.onRetry;
  if (error instanceof MaybePaidError) return <MaybePaid error={error} onPay={pay} />;
  if (error instanceof MaybeInsuredError) return <MaybeInsured error={error} onPay={pay} />;
  if (isProviderNotConfigured(error)) return <ProviderNotConfigured error={error} />;
  return <ErrorCard error={error} {...card} />;
}
