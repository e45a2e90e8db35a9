/*
 * Checks that a language the server refused with 503 stays marked as untold and is sent once
 * later, in its then current value.
 */
import { useSession } from '@/core/session';
import { json, testServer } from '@/core/testServer';
import { useLanguage } from '@/i18n/language';
import { chooseLanguage, tellLanguage } from './accountLanguage';

const server = testServer();

test('a language that the account did not take is sent again later, as the app then speaks it', async () => {
  useSession.setState({ status: 'authenticated' });
  server.answer = () => json({}, 503);
  await expect(chooseLanguage('fr')).rejects.toMatchObject({ status: 503 });
  expect(useLanguage.getState().language).toBe('fr');

  server.sent.length = 0;
  server.answer = () => json({});
  useLanguage.getState().setLanguage('en');
  await tellLanguage();
  // The first call cleared the mark, so this one must send nothing.
  await tellLanguage();
  expect(server.sent.map(({ body }) => body)).toEqual([{ locale: 'en' }]);
});
