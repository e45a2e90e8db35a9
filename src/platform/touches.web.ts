import type { ViewProps } from 'react-native';

/** A mouse makes no touches. */
export const onAnyTouch = (listener: () => void): ViewProps =>
  ({ onTouchStartCapture: listener, onMouseDown: listener }) as ViewProps;
