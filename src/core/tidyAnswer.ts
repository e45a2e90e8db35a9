import { isRecord } from './domain/json';

/** The last word of a member's name says what the app takes it for. None of the lists names a part of the app too. */
const TEXTS =
  /(?:^|_)(?:category|city|code|decision|designation|e164|email|id|initials|interest|label|name|number|outcome|phone|product|provider|reference|relationship|role|stage|state|status|title|type|whatsapp)$/;
const LISTS =
  /(?:^|_)(?:accruals|actions|activities|approvals|blocking|coverages|deductibles|exclusions|anomaly_flags|items|messages|metrics|packs|reasons|requirements|responses|sla|tariffs|timeline|transitions)$/;

/**
 * Brings an answer into the form in which the app reads it, so that no screen has to doubt it. Servers write a text
 * of digits alone as a number, leave gaps in lists, and write a list with gaps as an object under its places.
 */
export function tidyAnswer(value: unknown, name = ''): unknown {
  if (typeof value === 'number') return TEXTS.test(name) ? String(value) : value;
  const elements = Array.isArray(value) ? value : elementsIn(value, name);
  if (elements) {
    return elements
      .filter((element) => element !== null)
      .map((element) => (typeof element === 'number' ? String(element) : tidyAnswer(element)));
  }
  if (!isRecord(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, member]) => [key, tidyAnswer(member, key)]));
}

/** The elements of a list that came as an object; undefined when it is a record. */
function elementsIn(value: unknown, name: string): readonly unknown[] | undefined {
  if (!isRecord(value)) return undefined;
  const keys = Object.keys(value);
  if (keys.length > 0 && keys.every((key) => /^\d+$/.test(key))) return Object.values(value);
  return LISTS.test(name) ? [] : undefined;
}
