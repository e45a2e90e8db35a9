import { BackHandler } from 'react-native';

/** Android's back button; a listener that gives true has used the press up. */
export function onBackButton(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
