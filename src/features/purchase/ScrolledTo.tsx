import { type ReactNode, type RefObject, useRef } from 'react';
import { type ScrollView, View } from 'react-native';
import { space } from '@/ui/theme';

interface Props {
  /** What the screen scrolls. */
  screen: RefObject<ScrollView | null>;
  children: ReactNode;
}

/** Moves the screen here when this appears: what was pressed may be elsewhere. */
export function ScrolledTo({ screen, children }: Props) {
  const isSeen = useRef(false);
  return (
    <View
      onLayout={({ nativeEvent }) => {
        // Later it only makes room for something above, where the person may be typing.
        if (!isSeen.current) screen.current?.scrollTo({ y: nativeEvent.layout.y - space.x6 });
        isSeen.current = true;
      }}
    >
      {children}
    </View>
  );
}
