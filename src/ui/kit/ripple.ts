/** The touch ripple of every pressable; `dark` is for blue and navy surfaces. */
export function ripple(dark = false) {
  return { color: dark ? 'rgba(255,255,255,0.18)' : 'rgba(15,21,53,0.10)', borderless: false };
}
