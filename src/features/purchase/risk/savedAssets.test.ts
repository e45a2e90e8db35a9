import { json, testServer } from '@/core/testServer';
import { loadSavedAssets } from './savedAssets';

const server = testServer();
const types = [
  { code: 'TRUCK', line_code: 'MOTOR' },
  { code: 'villa', line_code: 'HOME' },
];
const assets = [
  { id: 'car', type: 'vehicle' },
  { id: 'boat', type: 'BOAT', registration_number: 'DLA 12' },
  { id: 'house', type: 'VILLA' },
];

test.each([
  ['MOTOR', ['car', 'boat'], 'TRUCK'],
  ['HOME', ['house'], 'villa'],
  ['HEALTH', [], null],
])('for %s the customer has saved %j', async (line, expected, newType) => {
  server.answer = ({ address }) => json(address === '/risk-asset-types' ? types : { data: assets });
  const saved = await loadSavedAssets(line);
  expect(saved.assets.map(({ id }) => id)).toEqual(expected);
  expect(saved.newType).toBe(newType);
  expect(server.sent.some(({ address }) => address === '/mobile/assets')).toBe(line !== 'HEALTH');
});

test('without the list of types, vehicles are still found', async () => {
  server.answer = ({ address }) => (address === '/risk-asset-types' ? json(null, 500) : json(assets));
  const saved = await loadSavedAssets('MOTOR');
  expect(saved).toMatchObject({ assets: assets.slice(0, 2), newType: 'VEHICLE' });
});
