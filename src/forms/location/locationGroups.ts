import type { ContractFieldSpec } from '@/forms/contractField';
import type { FormValues } from '@/forms/formValues';
import type { MasterValue } from '@/forms/masterValues';
import type { PlaceMatch } from './matchPlace';

/** The keys of the fields that together hold one address. */
export interface LocationGroup {
  readonly region: string;
  readonly department?: string;
  readonly city?: string;
}

const REGION = 'region';

/** "home_region" goes with "home_department" and "home_city". */
export function locationGroups(fields: readonly ContractFieldSpec[]): LocationGroup[] {
  const keys = fields.map(({ key }) => key);
  return fields
    .filter(({ key, master }) => master?.list === 'cameroon_region' && key.endsWith(REGION))
    .map(({ key }) => {
      const sibling = (name: string) => keys.find((each) => each === key.slice(0, -REGION.length) + name);
      return { region: key, department: sibling('department'), city: sibling('city') };
    });
}

/** The values for the empty fields. An address that the user has begun elsewhere is left alone. */
export function fieldsToFill(
  groups: readonly LocationGroup[],
  { region, department, city }: PlaceMatch,
  values: FormValues,
): Readonly<Record<string, MasterValue>> {
  const filled: Record<string, MasterValue> = {};
  /** False when the field holds something else. */
  const fill = (key: string, value?: MasterValue) => {
    if (!value) return true;
    if (!values[key]) filled[key] = value;
    return !values[key] || values[key] === value.code;
  };
  for (const group of groups) {
    if (!fill(group.region, region)) continue;
    if (group.department) {
      if (!fill(group.department, department)) continue;
      const held = values[group.department] || filled[group.department]?.code;
      if (held !== city?.parent) continue;
    }
    if (group.city) fill(group.city, city);
  }
  return filled;
}
