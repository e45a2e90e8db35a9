import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { LeadActivityLog } from './LeadActivityLog';

test('an entry that was saved with an empty answer is read again', async () => {
  const entry = { id: '1', entry_type: 'NOTE', body: 'Called back' };
  // The first read finds nothing and later ones find the entry, so it can appear only if the log
  // is read again.
  const load = jest.fn().mockResolvedValueOnce([]).mockResolvedValue([entry]);
  render(<LeadActivityLog leadId="lead" load={load} add={async () => null as never} />);
  fireEvent.changeText(await screen.findByLabelText('What happened?'), entry.body);
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Add to log' })));
  expect(await screen.findByText('Called back')).toBeTruthy();
});

test('what is typed while an entry is being saved stays for the next one', async () => {
  let answer = (_: object) => {};
  // Each call replaces `answer`, which lets the test end the latest save when it wants.
  const add = () => new Promise<never>((resolve) => (answer = resolve as never));
  render(<LeadActivityLog leadId="lead" load={async () => []} add={add} />);
  const field = await screen.findByLabelText('What happened?');
  const save = () =>
    act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Add to log' })));
  fireEvent.changeText(field, 'Called back');
  fireEvent.press(screen.getByRole('radio', { name: 'Tomorrow' }));
  await save();
  fireEvent.changeText(field, 'Wants a quote');
  await act(async () => answer({ id: '1', entry_type: 'NOTE', body: 'Called back' }));
  expect(field.props.value).toBe('Wants a quote');
  // The reminder was not touched during the save, so it goes back, unlike the text.
  expect(screen.getByRole('radio', { name: 'Tomorrow' })).not.toBeChecked();
  await save();
  await act(async () => answer({ id: '2', entry_type: 'NOTE', body: 'Wants a quote' }));
  expect(field.props.value).toBe('');
});
