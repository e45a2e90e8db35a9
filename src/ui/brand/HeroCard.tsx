/*
 * Shows the main facts of one thing in a bordered card. At the top an image or an icon stands
 * beside the title, the provider and some grey lines; a MetaGrid of values and the caller's own
 * children follow below. Parts without content are left out, so the same card serves sparse and
 * full data. It keeps no state and leaves the choice of columns to MetaGrid unless told otherwise.
 */
import type { ImageProps } from 'expo-image';
import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { InstitutionMark } from '../art/InstitutionMark';
import { Icon } from '../kit/Icon';
import type { IconName } from '../kit/iconPaths';
import { Picture } from '../Picture';
import { Text } from '../Text';
import { colors, radius, space } from '../theme';
import { MetaGrid, type MetaItem } from './MetaGrid';

interface Props {
  /**
   * Goes before `icon`: when both are given, the icon is not drawn. With neither, the texts take
   * the full width.
   */
  image?: ImageProps['source'];
  icon?: IconName;
  title: string;
  /**
   * Null or empty leaves out the whole provider row, and `mark` then has no effect.
   */
  provider?: string | null;
  /** How to show the provider; without it, by the first letters of the name. */
  mark?: Pick<ComponentProps<typeof InstitutionMark>, 'logoUrl' | 'initials'>;
  /**
   * Null, undefined and empty entries are dropped before the lines are keyed, so a caller may pass
   * optional facts as they are: ['A', null, 'B'] gives two lines with the keys 0 and 1.
   */
  lines?: readonly (string | null | undefined)[];
  chip?: ReactNode;
  meta?: readonly MetaItem[];
  /**
   * When undefined, it lets MetaGrid's own default apply, which depends on the number of items.
   */
  metaColumns?: number;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /**
   * Shrinks the icon's box from 84 to 60 and the icon from 30 to 26. An image keeps its size.
   */
  compact?: boolean;
}

/** The headline of a policy, claim, quote, proposal or payment. */
export function HeroCard({
  image,
  icon,
  title,
  provider,
  mark,
  lines = [],
  chip,
  meta = [],
  metaColumns,
  children,
  style,
  compact = false,
}: Props) {
  return (
    <View style={[styles.card, style]}>
      <View style={styles.top}>
        {image ? (
          <Picture source={image} fit="cover" style={styles.image} />
        ) : (
          icon && (
            <View style={[styles.icon, compact && styles.smallIcon]}>
              <Icon name={icon} size={compact ? 26 : 30} color={colors.navy900} />
            </View>
          )
        )}
        <View style={styles.texts}>
          <View style={styles.titleLine}>
            <Text type="cardTitle" style={styles.title}>
              {title}
            </Text>
            {chip}
          </View>
          {Boolean(provider) && (
            <View style={styles.provider}>
              <InstitutionMark size={22} {...mark} name={provider} />
              <Text style={styles.providerName}>{provider}</Text>
            </View>
          )}
          {lines.filter(Boolean).map((line, index) => (
            <Text key={index} type="meta" color={colors.neutral600}>
              {line}
            </Text>
          ))}
        </View>
      </View>
      {meta.length > 0 && <MetaGrid items={meta} columns={metaColumns} />}
      {children}
    </View>
  );
}

/**
 * `texts` takes what the picture leaves of the row, and `titleLine` may wrap. `smallIcon`
 * overrides just the width and height of `icon`, so it must come after it in the style array.
 */
const styles = StyleSheet.create({
  card: {
    gap: space.x4,
    padding: space.x4,
    backgroundColor: colors.white,
    borderWidth: 1,
    borderColor: colors.neutral200,
    borderRadius: radius.feature,
  },
  top: { flexDirection: 'row', gap: space.x3 },
  image: { width: 104, height: 84, borderRadius: radius.card },
  icon: {
    width: 84,
    height: 84,
    borderRadius: radius.card,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.blue50,
  },
  smallIcon: { width: 60, height: 60 },
  texts: { flex: 1, gap: space.x1 },
  titleLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: space.x2 },
  // The chip moves under a title that would have less room than this.
  title: { flexGrow: 1, flexShrink: 1, flexBasis: 120 },
  providerName: { flex: 1 },
  provider: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
});
