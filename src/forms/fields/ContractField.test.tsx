/*
 * Drives ContractField through the screen as a user does and checks the texts that end up in the
 * form values. Host keeps those values in state and copies them to a variable of the module on
 * each render, so a test can press, type and then read the result. Tests that need a list set the
 * answer of the server before they render the field.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { json, testServer } from '@/core/testServer';
import { type ContractFieldSpec, parseContractField } from '@/forms/contractField';
import type { FormValues } from '@/forms/formValues';
import { ContractField } from './ContractField';

const server = testServer();
/**
 * SafeAreaProvider needs a size and insets to render its children at once; a test has no native
 * side that measures them.
 */
const phone = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

let values: FormValues;

function Host({ field }: { field: ContractFieldSpec }) {
  const [held, setHeld] = useState<FormValues>({});
  values = held;
  // Builds on the state before it, so that onChange and setAny called in one press both take
  // effect.
  const set = (key: string, value: string) => setHeld((before) => ({ ...before, [key]: value }));
  return (
    <SafeAreaProvider initialMetrics={phone}>
      <ContractField
        field={field}
        value={held[field.key]}
        values={held}
        onChange={(value) => set(field.key, value)}
        setAny={set}
      />
    </SafeAreaProvider>
  );
}

const ask = (raw: object) =>
  render(
    <Host
      field={parseContractField({ key: 'q', label: 'Q', required: true, ...raw }) as ContractFieldSpec}
    />,
  );
/**
 * getByRole fails unless exactly one element matches, so a press is also a check of role and name.
 */
const press = (role: string, name: string | RegExp) => fireEvent.press(screen.getByRole(role, { name }));

test('several garages are chosen from the server, with one that it does not know', async () => {
  server.answer = () =>
    json([
      { id: 1, name: 'Akwa' },
      { id: 2, name: 'Deïdo' },
    ]);
  ask({
    type: 'multi_select_master',
    endpoint: 'https://else.test/api/v1/garages?open=1',
    allow_other: true,
  });
  press('combobox', 'Q: not chosen');
  await screen.findByRole('checkbox', { name: 'Akwa' });
  // The request keeps the query of the endpoint and gains a page size.
  expect(server.sent.map(({ address }) => address)).toEqual(['/garages?open=1&per_page=100']);

  press('checkbox', 'Akwa');
  press('checkbox', 'Deïdo');
  press('checkbox', 'Akwa');
  // The second press on Akwa takes it out again, and the number 2 is kept as a text.
  expect(values.q).toBe('["2"]');

  press('checkbox', 'Other / Not listed');
  fireEvent.changeText(screen.getByLabelText('Value not in the list'), ' Chez Paul ');
  press('button', 'Use this value');
  expect(values).toEqual({ q: '["2","OTHER"]', q_other: 'Chez Paul' });

  press('combobox', 'Q: Deïdo, Other / Not listed: Chez Paul');
  press('checkbox', 'Other / Not listed');
  press('button', 'Remove');
  // Removing takes out the code and also empties the typed text beside it.
  expect(values).toEqual({ q: '["2"]', q_other: '' });
});

test('a list that could not be loaded is asked for again before it opens', async () => {
  server.answer = () => json({}, 500);
  ask({ type: 'select', endpoint: '/garages' });
  await screen.findByText(/tap to retry/);
  server.answer = () => json([{ id: 1, name: 'Akwa' }]);
  // This press only asks again; the sheet stays closed until the next one.
  press('combobox', /Q/);
  await screen.findByText('Choose…');
  expect(screen.queryByText('Akwa')).toBeNull();
  press('combobox', /Q/);
  press('radio', 'Akwa');
  expect(values.q).toBe('1');
});

// A phone number comes out with +237 exactly once, whether the prefix was typed once, twice or not
// at all. An amount loses its spaces and its minus sign but keeps the decimal comma.
test.each([
  ['money', { min: 0 }, '1 500,5', '1500,5', 'Amount in FCFA'],
  ['money', { min: 100, help: 'New price' }, '-7', '7', 'New price · At least 100'],
  ['number', { min: 1, max: 80 }, '4.5', '4.5', 'Between 1 and 80'],
  ['text', { multiline: true, max_length: 5 }, 'abc', 'abc', '2 characters left'],
  ['text', { pattern: '^\\+237\\d{9}$', help: 'MTN' }, '+237 677-10-00-01', '+237677100001', 'MTN'],
  ['text', { pattern: '^\\+237\\d{9}$', help: 'MTN' }, '677 10 00 01', '+237677100001', 'MTN'],
  ['text', { pattern: '^\\+237\\d{9}$', help: 'MTN' }, '+237+237 677 10 00 01', '+237677100001', 'MTN'],
])('%s %j: "%s" is kept as "%s"', (type, more, typed, kept, hint) => {
  ask({ type, ...more });
  fireEvent.changeText(screen.getByLabelText('Q'), typed);
  expect(values.q).toBe(kept);
  expect(screen.getByText(hint)).toBeTruthy();
});

test('an entry of a list is answered with the choices of its question', () => {
  ask({ type: 'repeater', item_fields: [{ key: 'licence', type: 'select', options: ['A', 'B'] }] });
  press('button', 'Add');
  press('radio', /: B$/);
  expect(values.q).toBe('[{"licence":"B"}]');
});

test('a day or a moment can be emptied once it has been begun, where it may be left out', () => {
  ask({ type: 'date' });
  press('combobox', 'Day: not chosen');
  press('radio', '5');
  press('combobox', 'Month: not chosen');
  expect(screen.queryByRole('radio', { name: 'No date' })).toBeNull();
  // Unmounted so that the next field is the only one that the queries find.
  screen.unmount();

  ask({ type: 'date', required: false });
  press('combobox', 'Day: not chosen');
  press('radio', '5');
  // A date begun by its day alone is held as --05, with year and month still open.
  expect(values.q).toBe('--05');
  press('combobox', 'Month: not chosen');
  press('radio', 'No date');
  expect(values.q).toBe('');
  screen.unmount();

  ask({ type: 'date', with_time: true, required: false });
  press('radio', 'Tomorrow');
  // The value depends on the clock, so the test asks only that there is one.
  expect(values.q).not.toBe('');
  press('radio', 'No date');
  expect(values.q).toBe('');
});

// Both edges are tried: 2 and 4 options stand in the form itself, 1 and 5 do not.
test.each([
  [1, 0],
  [2, 2],
  [4, 4],
  [5, 0],
])('of %i options %i are in view without a sheet', (count, inView) => {
  ask({ type: 'select', options: ['A', 'B', 'C', 'D', 'E'].slice(0, count) });
  expect(screen.queryAllByRole('radio')).toHaveLength(inView);
});
