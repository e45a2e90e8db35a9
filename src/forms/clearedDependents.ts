import type { ContractFieldSpec } from './contractField';
import { otherKey } from './masterValues';

/** The values that a change makes meaningless, emptied: another region has other cities, and they other districts. */
export function clearedDependents(
  fields: readonly ContractFieldSpec[],
  changedKey: string,
): Record<string, string> {
  const cleared: Record<string, string> = {};
  const clearBelow = (parent: string) => {
    for (const { key, textKey, parentField, dependsOn } of fields) {
      if ((parentField !== parent && dependsOn !== parent) || key in cleared) continue;
      cleared[key] = '';
      cleared[otherKey(key)] = '';
      if (textKey) cleared[textKey] = '';
      clearBelow(key);
    }
  };
  clearBelow(changedKey);
  return cleared;
}
