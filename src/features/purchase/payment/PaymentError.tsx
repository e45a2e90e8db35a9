import type { ComponentProps } from 'react';
import { isProviderNotConfigured } from '@/core/domain/errors';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { ProviderNotConfigured } from './ProviderNotConfigured';

/** Why a payment could not be started or followed. */
export function PaymentError({ error, ...card }: ComponentProps<typeof ErrorCard>) {
  if (!error) return null;
  if (isProviderNotConfigured(error)) return <ProviderNotConfigured error={error} />;
  return <ErrorCard error={error} {...card} />;
}
