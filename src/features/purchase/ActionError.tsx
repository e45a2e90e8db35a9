import type { ComponentProps } from 'react';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { ScrolledTo } from './ScrolledTo';

interface Props extends ComponentProps<typeof ErrorCard> {
  screen: ComponentProps<typeof ScrolledTo>['screen'];
}

/** Why something failed that was pressed elsewhere on the screen, which then moves here. */
export function ActionError({ screen, ...card }: Props) {
  if (!card.error) return null;
  return (
    <ScrolledTo screen={screen}>
      <ErrorCard {...card} />
    </ScrolledTo>
  );
}
