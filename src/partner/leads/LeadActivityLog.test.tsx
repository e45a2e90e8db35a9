import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { LeadActivityLog } from './LeadActivityLog';

test('an entry that was saved with an empty answer is read again', async () => {
  const entry = { id: '1', entry_type: 'NOTE', body: 'Called back' };
  const load = jest.fn().mockResolvedValueOnce([]).mockResolvedValue([entry]);
  render(<LeadActivityLog leadId="lead" load={load} add={async () => null as never} />);
  fireEvent.changeText(await screen.findByLabelText('What happened?'), entry.body);
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Add to log' })));
  expect(await screen.findByText('Called back')).toBeTruthy();
});
