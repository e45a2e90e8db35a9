import { createContext, isValidElement, useContext } from 'react';
import { Text as PlatformText, type TextProps } from 'react-native';
import { useScaledText } from './fontScale';
import { colors, type as typeScale } from './theme';
import { useWholeWords } from './useWholeWords';

const NO_BREAK_SPACE = '\u00a0';

const InsideText = createContext(false);

interface Props extends TextProps {
  /** "body" when it is not given; a text inside a text keeps the look of the outer one. */
  type?: keyof typeof typeScale;
  color?: string;
  /** The level of a text with the role "heading". */
  'aria-level'?: number;
}

/** Such as "31 Dec 2026", "500 FCFA" and "LT 482 CE". */
const FACT = /\b\d{1,2} \p{L}+\.? \d{4}\b|\d FCFA|\b[A-Z]{2} \d{3} [A-Z]{2}\b/gu;

/** French sets a space before these marks and inside its quotes; no line may end or begin there. */
function holdMarks(text: string): string {
  const held = text.replace(/ (?=[?!:;»·])/g, NO_BREAK_SPACE).replace(/« /g, `«${NO_BREAK_SPACE}`);
  // Facts in a row break between them.
  return held.includes('·') ? held.replace(FACT, (fact) => fact.replaceAll(' ', NO_BREAK_SPACE)) : held;
}

/** Every text of the app is drawn here. */
export function Text({ type, color, style, children, maxFontSizeMultiplier, ...props }: Props) {
  const inside = useContext(InsideText);
  const growth = useWholeWords(inside ? null : children, maxFontSizeMultiplier);
  const live = props['aria-live'];
  const look = [
    type || !inside ? typeScale[type ?? 'body'] : undefined,
    color || !inside ? { color: color ?? colors.navy950 } : undefined,
    style,
  ];
  return (
    <PlatformText
      {...growth}
      // React Native's own text, unlike its view, leaves "aria-live" unheard on the phone.
      accessibilityLiveRegion={live === 'off' ? 'none' : live}
      style={useScaledText(look, growth.maxFontSizeMultiplier)}
      {...props}
    >
      {drawn(children)}
    </PlatformText>
  );
}

function drawn(children: TextProps['children']) {
  if (typeof children === 'string') return holdMarks(children);
  if (typeof children !== 'object') return children;
  // A server's record in the place of a text would end on the crash page.
  if (!Array.isArray(children) && !isValidElement(children)) return null;
  return <InsideText value={true}>{children}</InsideText>;
}
