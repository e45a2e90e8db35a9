import { readCoordinates } from './readCoordinates';

test.each([
  ['a place as text', { latitude: '3.848', longitude: '-11.5' }, { latitude: 3.848, longitude: -11.5 }],
  ['an empty text', { latitude: '', longitude: ' ' }, { latitude: null, longitude: null }],
  ['numbers', { latitude: 0, longitude: 11.5 }, { latitude: 0, longitude: 11.5 }],
  // It goes back whole: a place that was not told is not taken away.
  ['nothing of a place', { incident_type: 'FIRE' }, { incident_type: 'FIRE' }],
])('an incident with %s', (_, sent, read) => {
  expect(readCoordinates(sent as never)).toStrictEqual(read);
});
