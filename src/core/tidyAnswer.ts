/**
 * The last word of a member's name says that the app takes it for a text. A broker's place in the register alone is a
 * number that is counted with.
 */
const TEXTS =
  /(?:^|_)(?:category|city|code|decision|designation|e164|email|id|initials|interest|label|name|(?<!regulator_)number|outcome|phone|platform|product|provider|reference|relationship|role|stage|state|status|title|type|(?<=(?:app|minimum|os)_)version|whatsapp)$/;

/** Never a record: one that comes says nothing of the status. */
const STATUS = /(?:^|_)status$/;

/**
 * Records under the names of questions, which say nothing of what they hold: what was told of a risk, and goes back as
 * it came for the next price, and when a field is asked for.
 */
const BY_QUESTION = /(?:^|_)facts$|^risk_snapshot$|^visible_(?:if|when)$/;

/**
 * Brings an answer into the form in which the app reads it, so that no screen has to doubt it. Servers write a text
 * of digits alone as a number, leave gaps in lists, and write a list with gaps as an object under its places. Whether
 * there is a list at all, its reader asks with `listOf`: what is only shown can be anything under any name.
 * The answer itself is changed: a copy of a long list would take a small phone half a second.
 */
export function tidyAnswer(value: unknown, name = ''): unknown {
  if (typeof value === 'number') return TEXTS.test(name) ? String(value) : value;
  if (typeof value !== 'object' || value === null || BY_QUESTION.test(name)) return value;
  const elements = Array.isArray(value) ? value : elementsIn(value);
  if (elements) {
    return elements
      .filter((element) => element !== null)
      .map((element) => (typeof element === 'number' ? String(element) : tidyAnswer(element)));
  }
  if (STATUS.test(name)) return null;
  const record = value as Record<string, unknown>;
  for (const key in record) record[key] = tidyAnswer(record[key], key);
  return record;
}

/** The elements of a list that came as an object; undefined when it is a record. */
export function elementsIn(value: object): readonly unknown[] | undefined {
  for (const key in value) {
    if (!/^\d+$/.test(key)) return undefined;
  }
  const elements = Object.values(value);
  return elements.length > 0 ? elements : undefined;
}
