/*
 * Checks that the sheet's reset returns to the default period and not to all time, as seen in the
 * count on its button.
 */
import { fireEvent } from '@testing-library/react-native';
import { renderRouter, screen } from 'expo-router/testing-library';
import { EarningsFiltersSheet } from './EarningsFiltersSheet';

test('after a reset the button counts what the wallet will show: this month', async () => {
  const row = (id: string, accrued_at: string) => ({
    id,
    status: 'AVAILABLE',
    amount_minor: 100,
    accrued_at,
  });
  renderRouter({
    // Opens with no row matching, as both are AVAILABLE and the filter asks for 'paid'. Reset
    // drops that, and the default month leaves out the 2025 row: 1.
    index: () => (
      <EarningsFiltersSheet
        visible
        rows={[row('now', new Date().toISOString()), row('older', '2025-01-05T09:00:00Z')]}
        value={{ period: ['any'], vocab: ['paid'] }}
        text=""
        onApply={() => {}}
        onClose={() => {}}
      />
    ),
  });
  fireEvent.press(await screen.findByRole('button', { name: 'Reset' }));
  expect(screen.getByRole('button', { name: 'Show 1 commission' })).toBeTruthy();
});
