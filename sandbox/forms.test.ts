/*
 * Holds the seeded forms, master lists and vehicles against the app's own schema normalizers and
 * against what the sandbox answers. The tests of seeded data share one sandbox and ask it without
 * signing in. Those that send a claim or a lead sign in first, and use the ask they get from that
 * in place of the one declared here.
 */
import { normalizeFormSchema } from '@/forms/formSchema';
import { allFields, normalizeRiskSchema } from '@/forms/riskSchema';
import { createSandbox } from './sandbox';
import { forms, riskSchemas } from './seed/forms';
import { makes } from './seed/vehicles';
import { signedIn } from './signedIn';

const sandbox = createSandbox();

async function ask(path: string) {
  const answer = await sandbox.fetch(new Request(`https://api.velmora.test/api/v1${path}`));
  // Any status but 200 comes back as a bare number, which then fails the expectation that looks
  // for data.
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
    // Fields of a repeated item are checked next to the field that holds them, one level down.
    for (const field of allFields(schema).flatMap((each) => [each, ...(each.itemFields ?? [])])) {
      kinds.add(field.type);
      if (!field.master) continue;
      const { lists } = await ask(`/master-data/${field.master.domain}`);
      expect(lists.map(({ code }: { code: string }) => code)).toContain(field.master.list);
    }
  }
  // Counts the distinct types over all schemas, so seeding a new kind, or dropping the last field
  // of one, changes this number.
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
      // The set drops repeats: codes A, B, A would be compared with A, B and fail.
      expect(codes).toEqual([...new Set(codes)]);
      // Where no parent list is found, the parents are empty, so a value that names a parent
      // fails.
      const parents = lists.find(({ code }: { code: string }) => code === parent_list)?.values ?? [];
      for (const { parent } of values)
        if (parent) expect(parents).toContainEqual(expect.objectContaining({ code: parent }));
    }
  }
});

test('every make leads down to an engine', async () => {
  for (const make of makes) {
    // Each step takes the first entry and needs its code for the next address, so one branch of
    // each make is followed.
    const [model] = await ask(`/public/vehicles/makes/${make.code}/models`);
    const [generation] = await ask(`/public/vehicles/models/${model.code}/generations`);
    const path = `/public/vehicles/models/${model.code}/generations/${generation.code}/variants?year=2015`;
    expect((await ask(path))[0].specs.power_hp).toBeGreaterThan(0);
  }
});

const LOSS = {
  policy_id: 'policy-corolla',
  incident_type: 'COLLISION',
  incident_at: '2027-01-03T08:00:00+01:00',
  incident_location: 'Ndokoti, Douala',
  description: 'Choc arrière au feu rouge.',
};

test.each([
  ['claim_fnol', '+237677100001', 'tenant-market', '/mobile/claims', LOSS],
  [
    'agent_lead',
    '+237677100003',
    'tenant-agent',
    '/mobile/partner/agent/leads',
    { full_name: 'Rose Ekane', phone_e164: '+237677000000' },
  ],
] as const)('%s takes the answer to a question once it asks it', async (name, phone, tenant, path, told) => {
  const { ask } = await signedIn(phone, tenant);
  const send = () => ask('POST', path, { ...told, witness: 'OTHER', witness_other: 'Un passant' });
  // The form does not ask for a witness yet, so both extra fields are unknown and refused.
  expect(await send()).toMatchObject({ status: 422 });

  const form = forms[name] as (typeof forms)[string];
  // The form is looked up anew for each request, so the added question counts at once, and its key
  // allows witness_other as well.
  const asked = jest.replaceProperty(form, 'steps', [...form.steps, { fields: [{ key: 'witness' }] }]);
  expect(await send()).toMatchObject({ status: 201 });
  // The forms are shared by the whole module; left in place, the question would also be there for
  // later tests.
  asked.restore();
});

test('a lead from a town that is not in the list keeps its name as typed', async () => {
  const { ask } = await signedIn('+237677100003', 'tenant-agent');
  const lead = {
    full_name: 'Rose Ekane',
    phone_e164: '+237677000000',
    city: 'OTHER',
    city_other: 'Nkolfoulou',
  };
  // The typed name takes the place of the code OTHER in the stored lead.
  expect((await ask('POST', '/mobile/partner/agent/leads', lead)).data).toMatchObject({ city: 'Nkolfoulou' });
});
