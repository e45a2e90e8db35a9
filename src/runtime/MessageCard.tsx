/*
 * Lays out an icon, a heading, a text and optional actions in one card. CoverPage builds its full
 * page around it.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

interface Props {
  icon: IconName;
  /**
   * Falls back to blue when left out.
   */
  iconColor?: string;
  title: string;
  body: string;
  /**
   * Drawn below the text, such as the unlock and sign-out buttons of the lock page.
   */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** What a page says when it has nothing else to show, and the ways on. */
export function MessageCard({ icon, iconColor = colors.blue600, title, body, children, style }: Props) {
  // The passed style comes last in the list, so it wins over the card's own where both set the
  // same property. The title is a level 1 heading, which suits a card that is the main content of
  // its page.
  return (
    <Card feature style={[styles.card, style]}>
      <Icon name={icon} size={36} color={iconColor} />
      <Text type="sectionTitle" role="heading" aria-level={1}>
        {title}
      </Text>
      <Text color={colors.neutral700}>{body}</Text>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: space.x4 } });
