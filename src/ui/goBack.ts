import { type Href, router } from 'expo-router';

/** To the screen before; a screen that a link has opened has none, and leads to `otherwise`. */
export function goBack(otherwise: Href = '/'): void {
  if (router.canGoBack()) router.back();
  else router.replace(otherwise);
}
