import { useEffect, useEffectEvent, useRef } from 'react';
import type { ContractFieldSpec } from '@/forms/contractField';
import type { FormValues } from '@/forms/formValues';
import { loadList } from '@/forms/masterData';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { useSame } from '@/ui/data/useSame';
import { formatCoords } from './coordinates';
import type { LocationFix } from './deviceLocation';
import { LocationHint } from './LocationHint';
import { fieldsToFill, locationGroups } from './locationGroups';
import { matchPlace, type PlaceMatch, placeSummary } from './matchPlace';
import { useAutoLocation } from './useAutoLocation';

/** The values that the phone's position has filled in; null once the person has taken them back. */
export interface PlaceFilled {
  current: Readonly<Record<string, string>> | null;
}

interface Props {
  /** Names the form in the user's choice not to use their position there. */
  form: string;
  fields: readonly ContractFieldSpec[];
  values: FormValues;
  setValues: (update: (latest: FormValues) => FormValues) => void;
  /** For a form that is closed and opened again. */
  place?: PlaceFilled;
  onFix?: (fix: LocationFix | null) => void;
}

/** Fills the empty region, department and town of a form from where the phone is. */
export function FormLocationAutofill({ form, fields, values, setValues, place, onFix }: Props) {
  const { language } = useTranslation();
  const loc = useAutoLocation(form, place?.current === null);
  const { fix } = loc;
  const groups = useSame(locationGroups(fields));
  const own: PlaceFilled = useRef({});
  const filled = place ?? own;
  const { data: match } = useLoad(
    async () => (fix && groups.length > 0 ? matchPlace(fix.place, await geographyLists()) : null),
    [fix, groups],
  );

  const tell = useEffectEvent((found: LocationFix | null) => onFix?.(found));
  useEffect(() => {
    tell(fix);
  }, [fix]);

  const fill = useEffectEvent((where: PlaceMatch) => {
    const found = Object.entries(fieldsToFill(groups, where, values));
    const codes = Object.fromEntries(found.map(([key, { code }]) => [key, code]));
    filled.current = { ...filled.current, ...codes };
    setValues((latest) => ({ ...latest, ...only(codes, (key) => !latest[key]) }));
  });
  useEffect(() => {
    if (match) fill(match);
  }, [match]);

  const clear = () => {
    const codes = filled.current ?? {};
    filled.current = null;
    setValues((latest) => {
      const untouched = only(codes, (key) => latest[key] === codes[key]);
      return { ...latest, ...Object.fromEntries(Object.keys(untouched).map((key) => [key, ''])) };
    });
  };

  if (groups.length === 0) return null;
  const summary = match && fix ? placeSummary(match, language) || formatCoords(fix) : '';
  return <LocationHint loc={loc} summary={summary} onClear={clear} />;
}

const only = (texts: Readonly<Record<string, string>>, wanted: (key: string) => boolean) =>
  Object.fromEntries(Object.entries(texts).filter(([key]) => wanted(key)));

/** A list that cannot be had is an empty one: the others still help. */
async function geographyLists() {
  const [regions = [], departments, cities] = await Promise.all(
    ['cameroon_region', 'cameroon_department', 'city'].map((list) =>
      loadList('geography', list).then(
        (loaded) => loaded?.list.values,
        () => [],
      ),
    ),
  );
  return { regions, departments, cities };
}
