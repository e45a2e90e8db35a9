/*
 * Shows nothing without an error, a card of its own when the payment provider is not configured,
 * and the usual error card otherwise.
 */
import type { ComponentProps } from 'react';
import { isProviderNotConfigured } from '@/core/domain/errors';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { ProviderNotConfigured } from './ProviderNotConfigured';

/** Why a payment could not be started or followed. */
export function PaymentError(props: ComponentProps<typeof ErrorCard>) {
  if (!props.error) return null;
  // Only the error reaches the special card; the other props, such as a way to retry, matter to
  // ErrorCard alone.
  return isProviderNotConfigured(props.error) ? (
    <ProviderNotConfigured error={props.error} />
  ) : (
    <ErrorCard {...props} />
  );
}
