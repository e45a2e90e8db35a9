import type * as phone from './brokenWords';

/** Where a phone breaks a word, a browser may also let it run out of its place. */
const runsOut = (element: Element) =>
  element.getBoundingClientRect().width > (element.parentElement?.getBoundingClientRect().width ?? 0) + 1;

function isBroken(element: Element): boolean {
  const range = document.createRange();
  const node = element.firstChild;
  if (!(node instanceof Text)) return false;
  return [...node.data.matchAll(/[\p{L}\p{N}]{2,}/gu)].some(({ 0: word, index }) => {
    range.setStart(node, index);
    range.setEnd(node, index + word.length);
    return new Set([...range.getClientRects()].map(({ top }) => Math.round(top))).size > 1;
  });
}

/** A browser tells no lines: they are looked for where the letters stand. */
export const onBrokenWord: typeof phone.onBrokenWord = (report) => ({
  onLayout: ({ nativeEvent }) => {
    const { target } = nativeEvent as unknown as { target: Element };
    if (runsOut(target) || isBroken(target)) report();
  },
});
