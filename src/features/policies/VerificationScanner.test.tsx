import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { memoryPhone } from '@/platform/memoryPhone';
import { VerificationScanner } from './VerificationScanner';

/**
 * Holds the scanner's latest callback, set whenever the mocked camera renders, so a test can
 * deliver a reading.
 */
let read = (_: string) => {};
jest.mock('@/ui/QrCamera', () => ({
  hasQrCamera: () => true,
  QrCamera: ({ onRead }: { onRead: typeof read }) => {
    read = onRead;
    return null;
  },
}));

test('refuses a code that names no document, and follows a burst of readings of the next one once', async () => {
  memoryPhone.permissions.camera = { granted: true, canAskAgain: true };
  const replace = jest.spyOn(router, 'replace');
  renderRouter({ index: VerificationScanner, 'verify/[code]': () => null });
  // Lets the permission load settle; before that the camera isn't drawn and read still does
  // nothing.
  await act(async () => {});
  // Two characters, one below the shortest accepted reference.
  act(() => read('ab'));
  expect(screen.getByText(/is not a Velmora verification code/)).toBeTruthy();
  expect(replace).not.toHaveBeenCalled();

  const link = 'https://velmora.test/verify/att-1?t=secret';
  // All three readings come in one act, with no render between them, so they reach the same
  // callback. The third names another document and must be dropped as well.
  act(() => [link, link, 'https://velmora.test/verify/ATT-2'].forEach(read));
  expect(replace).toHaveBeenCalledTimes(1);
  expect(replace).toHaveBeenCalledWith(expect.objectContaining({ params: { code: 'att-1', t: 'secret' } }));
});
