/*
 * Lays out the pages of the gallery: a frame with title and way back, and a captioned block for
 * one state of a component. Pages put the blocks into the frame as children.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { HeaderIconButton } from '@/ui/brand/HeaderIconButton';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/** A page of samples, one below the other. */
export function Samples({ title, children }: { title: string; children: ReactNode }) {
  // The menu button steps back in the browser's history, so coming from the contents it restores
  // their address, look included.
  return (
    <Screen>
      <View style={{ flexDirection: 'row', alignItems: 'center', paddingTop: space.x2 }}>
        <HeaderIconButton icon="menu" label="All pages" onPress={() => history.back()} />
        <Text type="label" role="heading" aria-level={1} style={{ paddingLeft: space.x3 }}>
          {title}
        </Text>
      </View>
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
