import { ripples } from '../theme';

/** The touch ripple of every pressable; `dark` is for blue and navy surfaces. */
export function ripple(dark = false) {
  return { color: dark ? ripples.onDark : ripples.onLight, borderless: false };
}
