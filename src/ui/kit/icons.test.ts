/*
 * Calls each loader in `icons`; a falsy result fails by name.
 */
import { icons } from './icons';

test('every icon can be drawn', () => {
  expect(Object.entries(icons).filter(([, load]) => !load())).toEqual([]);
});
