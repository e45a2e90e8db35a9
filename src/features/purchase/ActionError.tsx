import type { RefObject } from 'react';
import { type ScrollView, View } from 'react-native';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { space } from '@/ui/theme';

interface Props {
  error: unknown;
  fallback: string;
  /** What the screen scrolls. */
  screen: RefObject<ScrollView | null>;
}

/** Why something failed that was pressed elsewhere on the screen, which then moves here. */
export function ActionError({ error, fallback, screen }: Props) {
  if (!error) return null;
  return (
    <View onLayout={({ nativeEvent }) => screen.current?.scrollTo({ y: nativeEvent.layout.y - space.x6 })}>
      <ErrorCard error={error} fallback={fallback} />
    </View>
  );
}
