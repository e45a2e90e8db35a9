import { useWindowDimensions } from 'react-native';

/** For narrow windows and large text. */
export function useCompact(): boolean {
  const { width, fontScale } = useWindowDimensions();
  return width < 360 || fontScale > 1.2;
}
