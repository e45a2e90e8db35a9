/**
 * Handwriting in one stroke. A letter starts where the former one ended, at `[0, -1.6]`, and ends at
 * `[width, -1.6]`; small letters are ten high, the base line is at 0. `bar` is drawn after the word.
 */
const letters = {
  A: {
    width: 20.4,
    stroke:
      'C2 .8 6.6 -3 11.5 -12C13.5 -16.2 15 -19.5 16.6 -21C15.4 -14 14.4 -6 14.8 -2.4C15 .6 18.6 .6 20.4 -1.6',
    bar: 'M5.5 -7.2C9 -9 13 -8.6 17.5 -7.4',
  },
  a: {
    width: 12.8,
    stroke:
      'C2.6 -4 4 -9.8 8 -9.8C9.6 -9.8 10.4 -9 10.8 -8C9.6 -10.4 3.2 -11 2.8 -4.2C2.6 1.4 8.6 1.6 10.8 -8.6C10 -4.2 9 2.4 12.8 -1.6',
  },
  s: {
    width: 10.4,
    stroke: 'C3 -4 5.2 -7 6.2 -10.6C6.6 -7.4 9.2 -5.6 8.4 -2.6C7.6 .6 3.8 .8 2.2 -1C4.8 .6 8.4 .6 10.4 -1.6',
  },
  u: {
    width: 13.6,
    stroke:
      'C1.8 -3.6 3.4 -6.6 4 -9.6C3.4 -5.5 2.4 0 5.4 0C8.6 0 10.4 -5 11 -9.6C10.4 -5.2 9.8 2.2 13.6 -1.6',
  },
  r: {
    width: 10.6,
    stroke: 'C1.8 -3.8 3.2 -7 3.8 -10.8C4.4 -8.6 6 -8.8 8.4 -9C7.2 -6 5.8 0 8 0C9 0 9.8 -.7 10.6 -1.6',
  },
  n: {
    width: 14.2,
    stroke:
      'C1.8 -3.6 3.4 -6.4 3.8 -9.6C3.8 -7 3 -3 2.6 0C3.4 -5 6 -9.8 8.8 -9.8C11.6 -9.8 10.4 -5.5 10 -3.4C9.4 .6 12 .8 14.2 -1.6',
  },
  c: {
    width: 10.2,
    stroke:
      'C2.6 -4 4 -9.8 7.4 -9.8C8.8 -9.8 9.4 -8.8 9 -7.6C8.8 -10.4 2.8 -11 2.6 -4.4C2.5 .8 7.6 .8 10.2 -1.6',
  },
  e: { width: 11, stroke: 'C4 -2.4 9 -3.6 9 -6.8C9 -10.6 3.4 -11 2.6 -6C1.8 .4 7.6 1.4 11 -1.8' },
};

/** The word as one path, and how wide it is. */
export function write(word) {
  let width = 0;
  let stroke = 'M0 -1.6';
  let bars = '';
  const moved = (d) => {
    let index = 0;
    return d.replace(/-?\d*\.?\d+/g, (value) =>
      index++ % 2 ? value : Number((Number(value) + width).toFixed(2)),
    );
  };
  for (const character of word) {
    const letter = letters[character];
    stroke += moved(letter.stroke);
    if (letter.bar) bars += moved(letter.bar);
    width += letter.width;
  }
  return { d: stroke + bars, width };
}
