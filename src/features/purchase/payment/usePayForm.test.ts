import { act, renderHook } from '@testing-library/react-native';
import { usePayForm } from './usePayForm';

test('who agreed to one price has not agreed to another', () => {
  const form = renderHook(({ total }: { total: number }) => usePayForm(total), {
    initialProps: { total: 100_000 },
  });
  const current = () => form.result.current;
  act(() => current().setPhone('+237677100201'));
  act(() => current().toggle('details'));
  act(() => current().toggle('terms'));
  expect(current().isReady).toBe(true);

  form.rerender({ total: 125_000 });
  expect(current()).toMatchObject({ isReady: false, phone: '+237677100201' });
});
