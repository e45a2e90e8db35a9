import { holdTogether } from './holdTogether';

/** How wide a letter is in parts of its size, a little more than in the app's half bold face. */
function widthOf(letter: string): number {
  if (/[\s.,:;'’|!()ijlI]/.test(letter)) return 0.32;
  if (/[mwMW%@]/.test(letter)) return 0.92;
  if (/[\p{Lu}\p{N}]/u.test(letter)) return 0.67;
  return /\p{L}/u.test(letter) ? 0.58 : 0.47;
}

/** Whether every word and fact stands on a line of this width; the phone breaks a longer one anywhere. */
export const wordsFit = (texts: readonly string[], fontSize: number, width: number): boolean =>
  texts
    .flatMap((text) => holdTogether(text).split(/[ \n]|(?<=-)/))
    .every((word) => [...word].reduce((sum, letter) => sum + widthOf(letter), 0) * fontSize <= width);
