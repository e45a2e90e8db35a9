/*
 * Drives the picker through a submission by hand while the server's answer throws, and checks that
 * the typed vehicle still reaches the owner, marked as manual.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { testServer } from '@/core/testServer';
import { en } from '@/i18n/en';
import { emptyManualEntry } from './manualVehicle';
import { VehiclePicker } from './VehiclePicker';

const server = testServer();

test('a vehicle typed by hand is taken without a connection, as it stands there', async () => {
  // Throws instead of answering with an error status, so the submission ends with no reply to
  // read.
  server.answer = () => {
    throw new TypeError('Network request failed');
  };
  const onChange = jest.fn();
  const typed = JSON.stringify({ ...emptyManualEntry(), make: 'Lifan', model: 'X60', year: '2015' });
  const onTyped = jest.fn();
  render(<VehiclePicker value={null} onChange={onChange} typed={typed} onTyped={onTyped} />);
  fireEvent.press(screen.getByText(en.vehicleManualSubmit));
  // Too late: the vehicle that is on its way is the one that is taken.
  fireEvent.changeText(screen.getByDisplayValue('X60'), 'X70');
  // Checked before the wait, because the end of the submission itself calls onTyped with an empty
  // string.
  expect(onTyped).not.toHaveBeenCalled();
  await waitFor(() => expect(onChange).toHaveBeenCalled(), { timeout: 10_000 });
  expect(onChange).toHaveBeenCalledWith(
    expect.objectContaining({ make: 'Lifan', model: 'X60', manual: true }),
  );
  expect(screen.getByText(en.vehicleManualNotSent)).toBeTruthy();
});
