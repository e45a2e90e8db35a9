import { holdTogether } from './holdTogether';

/** How wide a letter is in parts of its size, a little more than in the app's half bold face. */
function widthOf(letter: string): number {
  if (/[\s.,:;'’|!()ijlI]/.test(letter)) return 0.32;
  if (/[mwMW%@]/.test(letter)) return 0.92;
  if (/[\p{Lu}\p{N}]/u.test(letter)) return 0.67;
  return /\p{L}/u.test(letter) ? 0.58 : 0.47;
}

/**
 * The room that the longest word or fact of these texts takes: on a shorter line the phone breaks it anywhere. What is
 * only shown may have come as a number.
 */
export const longestWord = (texts: readonly string[], fontSize: number): number =>
  Math.max(
    ...texts
      .flatMap((text) => holdTogether(String(text)).split(/[ \n]|(?<=-)/))
      .map((word) => [...word].reduce((sum, letter) => sum + widthOf(letter), 0) * fontSize),
  );

export const wordsFit = (texts: readonly string[], fontSize: number, width: number): boolean =>
  longestWord(texts, fontSize) <= width;
