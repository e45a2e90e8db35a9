/*
 * Checks that a failed load offers a retry instead of the empty text, and that rows already there
 * stay visible despite the error.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from '@/ui/Text';
import { RecordsCard } from './RecordsCard';

test('what could not be loaded is not said to be nothing', () => {
  const reload = jest.fn();
  const failed = { data: undefined, loading: false, error: new Error(), reload, setData: () => {} };
  // The given records are laid over the failed state, so passing just data keeps the error in
  // place.
  const card = (records: typeof failed | { data: string[] }) => (
    <RecordsCard title="Payments" loading="Loading" empty="None" records={{ ...failed, ...records }}>
      {(name) => <Text key={name}>{name}</Text>}
    </RecordsCard>
  );
  const { rerender } = render(card(failed));
  expect(screen.queryByText('None')).toBeNull();
  fireEvent.press(screen.getByText('Retry'));
  expect(reload).toHaveBeenCalled();

  // What was there before stays.
  rerender(card({ data: ['Premium'] }));
  // The error is still set here, so this shows that existing data wins over it.
  expect(screen.getByText('Premium')).toBeVisible();
});
