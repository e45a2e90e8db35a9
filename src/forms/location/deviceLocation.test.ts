import { memoryPhone } from '@/platform/memoryPhone';
import { readDeviceLocation } from './deviceLocation';

const QUESTION = { title: 'Use your location?', confirm: 'Allow', cancel: 'Not now' };
const DOUALA = { latitude: 4.05, longitude: 9.7, accuracy: 30 };
const count = (step: string) => memoryPhone.steps.filter((each) => each.startsWith(step)).length;

/** A position serves for five minutes: each test comes an hour later. */
let now = Date.now();

beforeEach(() => {
  memoryPhone.reset();
  memoryPhone.whereabouts = { position: DOUALA, place: { city: 'Douala' } };
  now += 3_600_000;
  jest.spyOn(Date, 'now').mockImplementation(() => now);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('forms share one position for five minutes', async () => {
  const [first, second] = await Promise.all([readDeviceLocation(QUESTION), readDeviceLocation(QUESTION)]);
  expect(second).toBe(first);
  expect(first).toEqual({ ...DOUALA, place: { city: 'Douala' } });
  now += 299_999;
  await readDeviceLocation(QUESTION, true);
  expect(count('location.current')).toBe(1);
  now += 1;
  await readDeviceLocation(QUESTION);
  expect(count('location.current')).toBe(2);
});

test('after "Not now" the explanation comes back only when the user asks for their position', async () => {
  memoryPhone.user.confirms = false;
  expect(await readDeviceLocation(QUESTION)).toBeNull();
  expect(await readDeviceLocation(QUESTION)).toBeNull();
  expect(count('dialogs.ask')).toBe(1);
  expect(count('askPermission')).toBe(0);
  memoryPhone.user.confirms = true;
  expect(await readDeviceLocation(QUESTION, true)).toMatchObject(DOUALA);
  expect(count('dialogs.ask')).toBe(2);
});

test('a permission refused for good is not asked about', async () => {
  memoryPhone.permissions.location = { granted: false, canAskAgain: false };
  expect(await readDeviceLocation(QUESTION, true)).toBeNull();
  expect(count('dialogs.ask')).toBe(0);
});

test('a position without an address is a position; one that cannot be read is asked for again', async () => {
  memoryPhone.permissions.location.granted = true;
  memoryPhone.failNext('location.current');
  expect(await readDeviceLocation(QUESTION)).toBeNull();
  memoryPhone.failNext('location.placeAt');
  expect(await readDeviceLocation(QUESTION)).toEqual({ ...DOUALA, place: null });
});
