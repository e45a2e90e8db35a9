import { ripples } from '../theme';

/**
 * The touch ripple of every pressable; `dark` is for blue and navy surfaces. It lies over the content: Android
 * would draw one behind it past round corners, also where `overflow` is hidden.
 */
export function ripple(dark = false) {
  return { color: dark ? ripples.onDark : ripples.onLight, borderless: false, foreground: true };
}
