import type { ContractFieldSpec } from './contractField';
import { type ChoiceNames, composeSources } from './formPayload';
import type { FormValues } from './formValues';
import { loadEndpointValues } from './loadEndpointValues';
import { loadList } from './masterData';
import { labelOf, type MasterValue } from './masterValues';

/**
 * The names of the choices that go into a text, such as the town of an address. Their lists say them: a choice may have
 * been there before the form was opened, and nobody has picked it from its list since.
 */
export async function composedNames(
  fields: readonly ContractFieldSpec[],
  values: FormValues,
  language: string,
): Promise<ChoiceNames> {
  const sources = fields.flatMap((field) => composeSources(field, fields));
  const named = fields
    .filter(({ key }) => sources.includes(key) && values[key])
    .map(async (field) => {
      const listed = await choicesOf(field).catch(() => []);
      const choice = listed.find(({ code }) => code === values[field.key]);
      return choice ? [[field.key, labelOf(choice, language)]] : [];
    });
  return Object.fromEntries((await Promise.all(named)).flat());
}

async function choicesOf({
  endpoint,
  valueKey = 'id',
  master,
}: ContractFieldSpec): Promise<readonly MasterValue[]> {
  if (endpoint) return loadEndpointValues(endpoint, valueKey);
  return (master && (await loadList(master.domain, master.list))?.list.values) ?? [];
}
