import { createContext, isValidElement, useContext } from 'react';
import { Text as PlatformText, type TextProps } from 'react-native';
import { useScaledText } from './fontScale';
import { holdTogether } from './holdTogether';
import { liveness } from './liveness';
import { colors, type as typeScale } from './theme';
import { useWholeWords } from './useWholeWords';

const InsideText = createContext(false);

interface Props extends TextProps {
  /** "body" when it is not given; a text inside a text keeps the look of the outer one. */
  type?: keyof typeof typeScale;
  color?: string;
  /** The level of a text with the role "heading". */
  'aria-level'?: number;
}

/** Every text of the app is drawn here. */
export function Text({ type, color, style, children, maxFontSizeMultiplier, ...props }: Props) {
  const inside = useContext(InsideText);
  const growth = useWholeWords(inside ? null : children, maxFontSizeMultiplier);
  const live = liveness(props);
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
  if (typeof children === 'string') return holdTogether(children);
  if (typeof children !== 'object') return children;
  // A server's record in the place of a text would end on the crash page.
  if (!Array.isArray(children) && !isValidElement(children)) return null;
  return <InsideText value={true}>{children}</InsideText>;
}
