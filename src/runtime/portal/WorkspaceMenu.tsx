/*
 * Lays out a portal's modules as tiles in columns. Items whose address hrefVisible refuses for the
 * current capabilities are dropped before anything is drawn, and a press on a tile that remains
 * pushes its address onto the stack.
 */
import { type Href, router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { useCapabilities } from '@/runtime/capabilities';
import { hrefVisible } from '@/runtime/capabilityRules';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { useColumns } from '@/ui/useColumns';

export interface WorkspaceMenuItem {
  /**
   * Serves the visibility test, the React key and the press alike, so two items must not share an
   * address.
   */
  href: string;
  /**
   * Finished text, like the subtitle: the menu translates neither, and joins both with a comma for
   * the screen reader.
   */
  label: string;
  subtitle: string;
  icon: IconName;
}

/** The ways into a portal's modules, without those that the person may not see. */
export function WorkspaceMenu({ items }: { items: readonly WorkspaceMenuItem[] }) {
  // Selects the capabilities alone, so that a change in them draws the menu anew even when the
  // items stay the same.
  const capabilities = useCapabilities((state) => state.caps);
  const { row, item } = useColumns();
  return (
    <View style={row}>
      {items
        .filter(({ href }) => hrefVisible(capabilities, href))
        .map(({ href, label, subtitle, icon }) => (
          <Card
            key={href}
            style={[styles.tile, item]}
            onPress={() => router.push(href as Href)}
            accessibilityLabel={`${label}, ${subtitle}`}
          >
            <View style={styles.circle}>
              <Icon name={icon} size={22} color={colors.navy950} />
            </View>
            <Text type="label">{label}</Text>
            <Text type="meta" color={colors.neutral600}>
              {subtitle}
            </Text>
          </Card>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { minHeight: 112, gap: space.x1 },
  circle: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.blue50,
  },
});
