/*
 * Puts the toolbar above a small list of claims and uses it as a person would: pressing, typing
 * and letting time pass. Claims joins useListFilters, runList and FilterToolbar, and prints the
 * ids of the remaining rows as one text, from which the tests read what a filter left. What was
 * stored is read directly from the in-memory phone. Each test has a listKey of its own, and opens
 * the list again under the same key where it checks what is remembered.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { wipePersonalData } from '@/core/personalData';
import { memoryPhone } from '@/platform/memoryPhone';
import { Text } from '../Text';
import { FilterToolbar } from './FilterToolbar';
import type { FilterSection } from './filterTypes';
import { runList } from './runList';
import type { InitialFilters } from './selection';
import { SEARCH_DEBOUNCE_MS, useListFilters } from './useListFilters';

const claims = [
  { id: 'Fire in Douala', status: 'OPEN' },
  { id: 'Theft in Douala', status: 'CLOSED' },
  { id: 'Flood in Buea', status: 'CLOSED' },
];
const status: FilterSection = {
  key: 'status',
  single: false,
  title: 'Status',
  options: [
    { value: 'OPEN', label: 'Open' },
    { value: 'CLOSED', label: 'Closed' },
  ],
};
const period: FilterSection = {
  key: 'period',
  kind: 'period',
  single: true,
  title: 'Period',
  options: [
    { value: 'any', label: 'Any time' },
    { value: 'custom', label: 'Custom range' },
  ],
};
const sections = [status, period];
const list = {
  matchers: { status: (row: (typeof claims)[number], value: string) => row.status === value },
  haystack: (row: (typeof claims)[number]) => [row.id],
};

function Claims({ listKey, initial }: { listKey: string; initial?: InitialFilters }) {
  const filters = useListFilters(listKey, sections, initial);
  // Searches by filters.query, which follows the typed filters.text only after a pause. The count
  // for the sheet uses the same query and matchers, but the values it is given.
  const shown = runList(claims, { ...list, values: filters.values, text: filters.query });
  return (
    <>
      <FilterToolbar
        filters={filters}
        sections={sections}
        count={(values) => runList(claims, { ...list, values, text: filters.query }).length}
        resultCount={filters.active ? shown.length : undefined}
      />
      <Text>{shown.map((row) => row.id).join(', ')}</Text>
    </>
  );
}

const memoryKey = (listKey: string) => `velm.filters.${listKey}`;
/**
 * Reads as an empty object when nothing is stored under the key.
 */
const stored = (listKey: string) => JSON.parse(memoryPhone.plain.get(memoryKey(listKey)) ?? '{}');
const screenOf = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};
const open = (screenful: ReactElement) =>
  render(<SafeAreaProvider initialMetrics={screenOf}>{screenful}</SafeAreaProvider>);
/**
 * Even 0 ms is of use: pending promises, such as those of the storage, get their turn, and act
 * applies the state changes that follow.
 */
const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
const press = async (name: string, role = 'button') => {
  fireEvent.press(screen.getByRole(role, { name }));
  await settle();
};
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Search this list'), text);

// Fake timers have to be in place before a list is rendered, or settle could not move its debounce
// forward.
beforeEach(() => {
  jest.useFakeTimers();
  memoryPhone.reset();
});

test('the sheet works on a copy: only "Show Results" changes the list', async () => {
  open(<Claims listKey="copy" />);
  await press('Filters');
  await press('Closed', 'checkbox');
  // Two of the three claims are closed, and this is counted before the choice is applied.
  expect(screen.getByText('2')).toBeTruthy();
  await press('Go back');
  expect(screen.getByText(/Fire in Douala/)).toBeTruthy();

  await press('Filters');
  // Going back has dropped the choice, so the sheet starts again from what the list uses.
  expect(screen.getByRole('checkbox', { name: 'Closed' })).not.toBeChecked();
  await press('Closed', 'checkbox');
  await press('Show Results');
  expect(screen.getByText('Theft in Douala, Flood in Buea')).toBeTruthy();
  expect(screen.getByText('2 results')).toBeTruthy();

  await press('Remove filter Closed');
  expect(screen.getByText(/Fire in Douala/)).toBeTruthy();
  // Applying the sheet has recorded the selection, and removing the pill afterwards doesn't take
  // it out. The period was never touched and is recorded as "any".
  expect(stored('copy').recent).toEqual([
    { name: '', text: '', values: { status: ['CLOSED'], period: ['any'] } },
  ]);
});

test('the list is searched once typing pauses, and shown whole at once when the text is gone', async () => {
  open(<Claims listKey="search" />);
  type('bu');
  await settle(SEARCH_DEBOUNCE_MS - 1);
  type('buea');
  // Almost twice the debounce has passed since "bu", yet nothing is searched, because "buea"
  // started the wait anew.
  await settle(SEARCH_DEBOUNCE_MS - 1);
  expect(screen.getByText(/Fire in Douala/)).toBeTruthy();
  await settle(1);
  expect(screen.getByText('Flood in Buea')).toBeTruthy();
  // No time passes in press, so the whole list must be back without waiting for the debounce.
  await press('Clear search');
  expect(screen.getByText(/Fire in Douala/)).toBeTruthy();
});

test('a list comes back as it was left; what a link asks holds for that visit', async () => {
  const first = open(<Claims listKey="back" />);
  type('douala');
  await settle(SEARCH_DEBOUNCE_MS);
  // Unmounting and rendering again under the same key stands for leaving the screen and coming
  // back.
  first.unmount();

  const second = open(<Claims listKey="back" />);
  expect(screen.getByText('Fire in Douala, Theft in Douala')).toBeTruthy();
  second.unmount();

  const linked = open(<Claims listKey="back" initial={{ values: { status: ['OPEN'] } }} />);
  await settle();
  expect(screen.getByText('Fire in Douala')).toBeTruthy();
  linked.unmount();

  // Without the link the earlier search applies again. Had the link's status been stored, the
  // closed theft would be missing here.
  open(<Claims listKey="back" />);
  await settle();
  expect(screen.getByText('Fire in Douala, Theft in Douala')).toBeTruthy();
});

test('the next person finds nothing of what was searched and chosen', async () => {
  const first = open(<Claims listKey="person" />);
  type('douala');
  // Submitting records the text as a recent selection, so that there is something to wipe besides
  // the search itself.
  fireEvent(screen.getByLabelText('Search this list'), 'submitEditing');
  await settle(SEARCH_DEBOUNCE_MS);
  first.unmount();
  expect(stored('person').recent).toHaveLength(1);

  await wipePersonalData();
  // The list is opened again in the same run, so a search that was left in memory would hide the
  // flood in Buea just as a stored one would.
  open(<Claims listKey="person" />);
  expect(screen.getByText(/Flood in Buea/)).toBeTruthy();
  expect(stored('person')).toEqual({});
});

test('a saved selection is offered again, without sections that the list has lost', async () => {
  // This list has no branch section, so that part of the set can't be applied.
  const old = { name: 'Mine', text: 'douala', values: { branch: ['X'], status: ['CLOSED'] } };
  memoryPhone.plain.set(memoryKey('saved'), JSON.stringify({ saved: [old], recent: [] }));
  open(<Claims listKey="saved" />);
  // Before the stored sets have been read: nothing of them may be lost.
  type('flood');
  fireEvent(screen.getByLabelText('Search this list'), 'submitEditing');
  await settle(SEARCH_DEBOUNCE_MS);
  expect(stored('saved').saved).toEqual([old]);

  await press('Filters');
  await press('Save filter');
  // A set saved without a name is called by its search text in quotes and goes before the older
  // one.
  expect(stored('saved').saved.map((set: { name: string }) => set.name)).toEqual(['"flood"', 'Mine']);

  // Choosing a saved set applies it at once and closes the sheet. CLOSED together with "douala"
  // leaves only the theft.
  await press('Mine');
  await settle(SEARCH_DEBOUNCE_MS);
  expect(screen.getByText('Theft in Douala')).toBeTruthy();
  expect(screen.queryByText('Show Results')).toBeNull();

  // Only the status counts as a filter here, not the search text or the lost branch.
  await press('Filters (1)');
  await press('Delete saved filter Mine');
  expect(stored('saved').saved).toHaveLength(1);
});

test('five recent selections are kept, each once', async () => {
  open(<Claims listKey="recent" />);
  // The second b moves to the front instead of being listed twice, a drops out as the oldest of
  // six, and the text of blanks is not recorded.
  for (const text of ['a', 'b', 'c', 'd', 'e', 'f', 'b', '  ']) {
    type(text);
    fireEvent(screen.getByLabelText('Search this list'), 'submitEditing');
    await settle();
  }
  expect(stored('recent').recent.map((set: { text: string }) => set.text)).toEqual(['b', 'f', 'e', 'd', 'c']);
});

test('a custom period takes only what belongs to a date', async () => {
  open(<Claims listKey="period" />);
  await press('Filters');
  await press('Custom range', 'radio');
  // A function, because the field's value has to be read anew after each change.
  const to = () => screen.getByLabelText('To').props.value;
  // The first text is no possible date, so only its separators change. The second loses the x and
  // is cut after ten characters. The third is turned round and filled up with zeros.
  for (const [typed, date] of [
    ['45/13/2024', '45-13-2024'],
    ['2024/01-31x7890', '2024-01-31'],
    [' 1.3.2024', '2024-03-01'],
  ]) {
    fireEvent.changeText(screen.getByLabelText('To'), typed);
    expect(to()).toBe(date);
  }
  fireEvent.changeText(screen.getByLabelText('To'), '');
  // Adds each character to what the field already shows, as a keyboard does. The text stays in its
  // order up to 31-01-202 and is turned round with the last digit.
  for (const letter of '31/01/2024') fireEvent.changeText(screen.getByLabelText('To'), to() + letter);
  await press('Show Results');
  // The start was left empty and shows as an ellipsis.
  expect(within(screen.getByLabelText('Active filters')).getByText('… – 2024-01-31')).toBeTruthy();
  await press('Filters (1)');
  // Pressing the option that is already chosen starts the period afresh.
  await press('Custom range', 'radio');
  expect(to()).toBe('');
});
