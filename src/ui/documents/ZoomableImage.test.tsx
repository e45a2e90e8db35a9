/*
 * Plays two quick taps on the picture and checks which animations they start, with the spring
 * replaced by one that does nothing.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Animated } from 'react-native';
import { ZoomableImage } from './ZoomableImage';

test('a double tap enlarges the picture smoothly, also when the finger leaves at once', () => {
  const onItsWay = { start: jest.fn(), stop: jest.fn(), reset: jest.fn() };
  const spring = jest.spyOn(Animated, 'spring').mockReturnValue(onItsWay);
  const jump = jest.spyOn(Animated.Value.prototype, 'setValue');
  render(<ZoomableImage uri="file:///receipt.png" accessibilityLabel="Receipt" />);

  const picture = screen.getByLabelText('Receipt');
  for (let tap = 0; tap < 2; tap += 1) {
    fireEvent(picture, 'responderGrant', { nativeEvent: { touches: [{ pageX: 90, pageY: 90 }] } });
    fireEvent(picture, 'responderRelease', { nativeEvent: { touches: [] } });
  }
  // A single spring, for the scale: neither the unchanged position nor the last release starts
  // another.
  expect(spring.mock.calls.map(([, { toValue }]) => toValue)).toEqual([2.5]);
  // Setting a value directly would stop its running spring and make the picture jump.
  expect(jump).not.toHaveBeenCalled();
});
