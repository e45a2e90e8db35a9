import type { ComponentProps } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { InSight } from '../kit/InSight';
import { ErrorCard } from './ErrorCard';

/** Why an action failed, in sight wherever it was pressed; nothing while there is nothing to say. */
export function ActionError({ fallback, ...card }: ComponentProps<typeof ErrorCard>) {
  const { t } = useTranslation();
  if (!card.error) return null;
  return (
    <InSight>
      <ErrorCard {...card} fallback={fallback ?? t('errGeneric')} />
    </InSight>
  );
}
