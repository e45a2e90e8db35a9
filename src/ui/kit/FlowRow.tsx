/*
 * Draws an icon, up to three lines of text and an arrow as one button, so that a screen reader
 * meets a single control with a single name. The texts come from the caller ready to show, except
 * the status, whose underscores become spaces and whose capitals depend on the app's language.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '../Text';
import { colors, radius, space } from '../theme';
import { Icon } from './Icon';
import type { IconName } from './icons';
import { ripple } from './ripple';

interface Props {
  title: string;
  subtitle?: string | null;
  /**
   * May be a raw code: "in_review" is drawn as "In Review" in English and as "in review" in any
   * other language.
   */
  status?: string | null;
  icon: IconName;
  onPress?: () => void;
}

/** A row that leads to a record or to the next step. */
export function FlowRow({ title, subtitle, status, icon, onPress }: Props) {
  // French writes capitals only where a sentence or a name begins.
  const isTitled = useTranslation().language === 'en';
  // Null and empty parts are filtered out before joining, so a row without a subtitle is named
  // "Title, open" with no stray comma. `Boolean(...)` around the optional texts keeps an empty
  // string from landing directly in a View, which React Native does not allow.
  return (
    <Pressable
      role="button"
      aria-label={[title, subtitle, status].filter(Boolean).join(', ')}
      onPress={onPress}
      android_ripple={ripple()}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.icon}>
        <Icon name={icon} size={29} color={colors.navy800} />
      </View>
      <View style={styles.texts}>
        <Text type="label">{title}</Text>
        {Boolean(subtitle) && (
          <Text type="meta" color={colors.neutral600}>
            {subtitle}
          </Text>
        )}
        {Boolean(status) && (
          <Text type="caption" color={colors.blue700} style={isTitled && styles.status}>
            {status?.replaceAll('_', ' ')}
          </Text>
        )}
      </View>
      <View aria-hidden>
        <Icon name="chevron-right" size={20} color={colors.neutral400} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    minHeight: 78,
    borderBottomWidth: 1,
    borderBottomColor: colors.neutral100,
  },
  pressed: { opacity: 0.85 },
  icon: {
    width: 42,
    height: 42,
    borderRadius: radius.control,
    alignItems: 'center',
    justifyContent: 'center',
  },
  texts: { flex: 1, gap: 3, paddingVertical: space.x2 },
  status: { textTransform: 'capitalize' },
});
