/*
 * Checks that the register of insurers is fetched once for many screens, and how an insurer is
 * found by id or name. The register lives in module variables, so the steps of the first test
 * build on each other and their order matters.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { json, testServer } from '@/core/testServer';
import { findInsurer, useInsurerLogo } from './insurerDirectory';

const server = testServer();
const zenith = {
  id: 'i1',
  name: 'Zenith Assurances',
  short_name: 'Zenith',
  logo_url: 'https://z.test/a.png',
};
const atlas = { id: 'i2', name: 'Atlas' };

test('one request serves every screen, and a failed one is forgotten', async () => {
  server.answer = () => json(null, 500);
  const early = renderHook(() => useInsurerLogo('i1'));
  await waitFor(() => expect(server.sent).toHaveLength(1));
  // Lets the failed request settle and be cleared. Otherwise the next hooks could join it and
  // never see the new answer.
  await new Promise(setImmediate);
  expect(early.result.current).toBeNull();

  server.answer = () => json([zenith, atlas]);
  const first = renderHook(() => useInsurerLogo('i1'));
  const second = renderHook(() => useInsurerLogo(null, ' zenith '));
  await waitFor(() => expect(first.result.current).toBe(zenith.logo_url));
  await waitFor(() => expect(second.result.current).toBe(zenith.logo_url));
  const later = renderHook(() => useInsurerLogo('i1', null, 'https://own.test/logo.png'));
  expect(later.result.current).toBe('https://own.test/logo.png');
  // Two requests in all: the failed one, and one shared by the first and second hook. The later
  // hook finds the register already held.
  expect(server.sent.map(({ address }) => address)).toEqual(
    Array(2).fill('/public/institutions?type=insurer'),
  );
});

test.each([
  ['i2', 'Zenith', atlas],
  ['unknown', ' ZENITH ', zenith],
  [null, 'zenith assurances', zenith],
  ['unknown', '  ', undefined],
])('finds the insurer with the id %p and the name %p', (id, name, expected) => {
  // The entry with an empty name is there to show that a blank search name matches nobody.
  expect(findInsurer([{ id: 'i0', name: '' }, zenith, atlas], id, name)).toBe(expected);
});
