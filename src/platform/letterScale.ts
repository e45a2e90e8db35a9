/** The phone's system makes all letters larger by itself. */
export const letterScale = 1;
