import { useWindowDimensions } from 'react-native';
import { useFontScale } from '@/ui/fontScale';

/** For narrow windows and large text. */
export function useCompact(): boolean {
  const { width } = useWindowDimensions();
  const fontScale = useFontScale();
  return width < 360 || fontScale > 1.2;
}
