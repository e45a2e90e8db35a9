import { normalizeFormSchema } from '@/forms/formSchema';
import { allFields, normalizeRiskSchema } from '@/forms/riskSchema';
import { createSandbox } from './sandbox';
import { forms, riskSchemas } from './seed/forms';
import { makes } from './seed/vehicles';

const sandbox = createSandbox();

async function ask(path: string) {
  const answer = await sandbox.fetch(new Request(`https://api.velmora.test/api/v1${path}`));
  return answer.status === 200 ? (await answer.json()).data : answer.status;
}

test('every field of every form is of the kind that it names, and its list exists', async () => {
  const schemas = [
    ...Object.entries(forms).map(([form, schema]) => normalizeFormSchema(schema, form)),
    ...Object.entries(riskSchemas).map(([line, schema]) => normalizeRiskSchema(schema, line)),
  ];
  const kinds = new Set<string>();
  for (const schema of schemas) {
    if (!schema) throw new Error('No usable schema');
    for (const field of allFields(schema).flatMap((each) => [each, ...(each.itemFields ?? [])])) {
      kinds.add(field.type);
      if (!field.master) continue;
      const { lists } = await ask(`/master-data/${field.master.domain}`);
      expect(lists.map(({ code }: { code: string }) => code)).toContain(field.master.list);
    }
  }
  expect(kinds.size).toBe(14);
});

test('a form is there for people who have not signed in', async () => {
  for (const form of Object.keys(forms)) expect(await ask(`/forms/${form}`)).toMatchObject({ form });
});

test('master values have codes of their own, and their parents exist', async () => {
  for (const domain of Object.keys((await ask('/master-data/versions')).domains)) {
    const { lists } = await ask(`/master-data/${domain}`);
    for (const { values, parent_list } of lists) {
      const codes = values.map(({ code }: { code: string }) => code);
      expect(codes).toEqual([...new Set(codes)]);
      const parents = lists.find(({ code }: { code: string }) => code === parent_list)?.values ?? [];
      for (const { parent } of values)
        if (parent) expect(parents).toContainEqual(expect.objectContaining({ code: parent }));
    }
  }
});

test('every make leads down to an engine', async () => {
  for (const make of makes) {
    const [model] = await ask(`/public/vehicles/makes/${make.code}/models`);
    const [generation] = await ask(`/public/vehicles/models/${model.code}/generations`);
    const path = `/public/vehicles/models/${model.code}/generations/${generation.code}/variants?year=2015`;
    expect((await ask(path))[0].specs.power_hp).toBeGreaterThan(0);
  }
});
