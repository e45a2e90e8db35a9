/*
 * Checks that the system is named once, whether the version repeats the name, lacks it or is
 * absent.
 */
import { systemName } from './deviceWords';

test.each([
  ['android', 'android 14', 'Android 14'],
  ['android', '14', 'Android 14'],
  ['web', null, 'Web'],
  [null, 'KaiOS 3', 'KaiOS 3'],
])('%s with version %s is %s', (platform, version, shown) =>
  expect(systemName(platform, version)).toBe(shown),
);
