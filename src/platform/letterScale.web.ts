/** How much larger than usual the person has letters in their browser. */
export const letterScale = Number.parseFloat(getComputedStyle(document.documentElement).fontSize) / 16;
