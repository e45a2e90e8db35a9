/*
 * Draws the title of a part of a screen as a level 2 heading, with an optional icon before it and
 * a node or a link after it. The title takes the free width, so what follows it sits at the end of
 * the row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../kit/Icon';
import type { IconName } from '../kit/iconPaths';
import { Press } from '../kit/Press';
import { Text } from '../Text';
import { colors, space } from '../theme';
import { useIsNarrow } from '../useColumns';

interface Props {
  title: string;
  icon?: IconName;
  /** The text of a link at the end of the row. */
  action?: string;
  /**
   * Has no effect without `action`, whose text decides whether there is a link.
   */
  onAction?: () => void;
  /**
   * Does not replace the link: when both are given, it stands between the title and the link.
   */
  right?: ReactNode;
}

export function SectionHeading({ title, icon, action, onAction, right }: Props) {
  // The title's flex starts from no width, so a long link could leave it almost nothing. On a
  // narrow screen it is kept to at least half the row, and the link gives way.
  const isNarrow = useIsNarrow();
  return (
    <View style={styles.row}>
      {icon && <Icon name={icon} size={22} color={colors.navy900} />}
      <Text type="sectionTitle" role="heading" aria-level={2} style={[styles.title, isNarrow && styles.half]}>
        {title}
      </Text>
      {right && <View style={styles.right}>{right}</View>}
      {Boolean(action) && (
        <Press onPress={onAction} hitSlop={8} style={styles.link}>
          <Text type="label" color={colors.blue600} style={styles.linkWords}>
            {action}
          </Text>
          <Icon name="chevron-right" size={18} color={colors.blue600} />
        </Press>
      )}
    </View>
  );
}

/**
 * `right`, `link` and `linkWords` may all shrink; without that on the words too, a long link text
 * would push its chevron out instead of wrapping.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  title: { flex: 1, fontSize: 20, lineHeight: 26 },
  right: { flexShrink: 1 },
  half: { minWidth: '50%' },
  link: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', minHeight: 32, gap: space.x1 },
  linkWords: { flexShrink: 1 },
});
