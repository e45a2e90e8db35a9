import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { testServer } from '@/core/testServer';
import { en } from '@/i18n/en';
import { emptyManualEntry } from './manualVehicle';
import { VehiclePicker } from './VehiclePicker';

const server = testServer();

test('a vehicle typed by hand is taken without a connection', async () => {
  server.answer = () => {
    throw new TypeError('Network request failed');
  };
  const onChange = jest.fn();
  const typed = JSON.stringify({ ...emptyManualEntry(), make: 'Lifan', model: 'X60', year: '2015' });
  render(<VehiclePicker value={null} onChange={onChange} typed={typed} />);
  fireEvent.press(screen.getByText(en.vehicleManualSubmit));
  await waitFor(() => expect(onChange).toHaveBeenCalled(), { timeout: 10_000 });
  expect(onChange).toHaveBeenCalledWith(
    expect.objectContaining({ make: 'Lifan', model: 'X60', manual: true }),
  );
  expect(screen.getByText(en.vehicleManualNotSent)).toBeTruthy();
});
