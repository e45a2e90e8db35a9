import type { ViewProps } from 'react-native';

/** For a view that wants to know of every touch inside it, also in windows above, without taking any. */
export const onAnyTouch = (listener: () => void): ViewProps =>
  // The types leave this one out.
  ({ onTouchStartCapture: listener }) as ViewProps;
