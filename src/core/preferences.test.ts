/*
 * Runs Preferences against a phone held in memory, whose plain and secure stores can be looked
 * into and made to fail, and which is emptied before each test.
 */
import { memoryPhone } from '@/platform/memoryPhone';
import { emptyProfileExtras, Preferences } from './preferences';

const PLAIN = 'velmora.profile_extras';
const secureKeys = () => [...memoryPhone.secure.keys()];

beforeEach(() => memoryPhone.reset());

test('a new customer is sent to the identity check once', async () => {
  await Preferences.setPendingOnboarding(true);
  expect(await Preferences.takePendingOnboarding()).toBe(true);
  expect(await Preferences.takePendingOnboarding()).toBe(false);
});

test('profile details of an earlier version move into the secure store', async () => {
  memoryPhone.plain.set(PLAIN, JSON.stringify({ city: 'Douala' }));
  const expected = { ...emptyProfileExtras, city: 'Douala' };

  // The secure write fails once: the details are returned all the same, and the plain record must
  // survive as the only copy. The second read moves it, and the third finds it in the secure store
  // alone.
  memoryPhone.failNext('secureItems.set');
  expect(await Preferences.profileExtras()).toEqual(expected);
  expect(memoryPhone.plain.has(PLAIN)).toBe(true);

  expect(await Preferences.profileExtras()).toEqual(expected);
  expect(memoryPhone.plain.has(PLAIN)).toBe(false);
  expect(await Preferences.profileExtras()).toEqual(expected);
});

test('what is personal goes, what belongs to the phone stays', async () => {
  await Preferences.markOnboardingSeen();
  await Preferences.setMarketingConsent(true);
  await Preferences.saveProfileExtras({ ...emptyProfileExtras, city: 'Douala' });
  await Preferences.clearPersonal();
  // Consent reads false because its item is gone; clearPersonal does not touch the onboarding
  // mark.
  expect(secureKeys()).toEqual([]);
  expect([await Preferences.marketingConsent(), await Preferences.onboardingSeen()]).toEqual([false, true]);
});
