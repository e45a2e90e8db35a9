import { useState } from 'react';

/** The policy that the person speaks of; a single one is chosen already. Null is none, whatever the list still brings. */
export function useChosenPolicy(open: readonly { readonly id: string }[], given?: string | null) {
  const [chosen, choose] = useState(given);
  const only = open.length === 1 ? open[0]?.id : undefined;
  return [chosen === undefined ? only : chosen, choose] as const;
}
