import { act, renderHook, waitFor } from '@testing-library/react-native';
import { json, testServer } from '@/core/testServer';
import { usePreferenceSwitches } from './usePreferenceSwitches';

const server = testServer();
const STORED = { push: true, sms: false, news: true };

const shown = (view: { current: ReturnType<typeof usePreferenceSwitches> }) =>
  Object.fromEntries(view.current.switches.map(({ key, on }) => [key, on]));
const saved = () => server.sent.flatMap(({ method, body }) => (method === 'PUT' ? [body] : []));

test('when the settings did not load, a press changes the real ones and not the defaults', async () => {
  server.answer = () => json({}, 403);
  const { result } = renderHook(usePreferenceSwitches);
  await waitFor(() => expect(server.sent).toHaveLength(1));

  server.answer = ({ method, body }) => json(method === 'PUT' ? body : STORED);
  await act(() => result.current.turn('claims', true));
  expect(saved()).toEqual([{ ...STORED, claims: true }]);
  expect(shown(result)).toMatchObject({ push: true, sms: false, renewals: false, claims: true });
});

test('a switch that could not be saved goes back alone', async () => {
  server.answer = ({ method, body }) => {
    const isLost = method === 'PUT' && (body as { sms?: boolean }).sms === true;
    return isLost ? json({}, 403) : json(method === 'PUT' ? body : STORED);
  };
  const { result } = renderHook(usePreferenceSwitches);
  await waitFor(() => expect(shown(result).push).toBe(true));
  await act(() => Promise.all([result.current.turn('email', true), result.current.turn('sms', true)]));
  expect(shown(result)).toMatchObject({ push: true, email: true, sms: false });
  expect(result.current.failed).toBe(true);
});
