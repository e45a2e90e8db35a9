import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/** A page of samples, one below the other. */
export function Samples({ title, children }: { title: string; children: ReactNode }) {
  return (
    <Screen>
      <Text
        type="eyebrow"
        role="heading"
        aria-level={1}
        color={colors.neutral600}
        style={{ paddingTop: space.x4 }}
      >
        {title}
      </Text>
      {children}
    </Screen>
  );
}

export function Sample({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={{ gap: space.x2 }}>
      <Text type="caption" color={colors.neutral500}>
        {name}
      </Text>
      {children}
    </View>
  );
}
