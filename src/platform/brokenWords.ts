import type { TextProps } from 'react-native';

const isBroken = (lines: readonly { readonly text: string }[]) =>
  lines.some(
    ({ text }, index) => /[\p{L}\p{N}]$/u.test(text) && /^[\p{L}\p{N}]/u.test(lines[index + 1]?.text ?? ''),
  );

/** For a text: calls `report` when a word of it had to be broken, which the phone does anywhere in the word. */
export const onBrokenWord = (report: () => void): Pick<TextProps, 'onTextLayout' | 'onLayout'> => ({
  onTextLayout: ({ nativeEvent }) => {
    if (isBroken(nativeEvent.lines)) report();
  },
});
