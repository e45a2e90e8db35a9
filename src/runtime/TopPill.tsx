/*
 * Draws a dark rounded bar with a pressable piece of news and, if the caller gives onClose, a
 * close button beside it. It keeps no state: the callers, such as the update pill and the store
 * notice, decide when it is shown and what a press does.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Press } from '@/ui/kit/Press';
import { Spinner } from '@/ui/kit/Spinner';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

interface Props {
  icon: IconName;
  text: string;
  /**
   * Replaces the text as the label of the press, for when the news does not say what a tap does.
   */
  label?: string;
  /**
   * Shows a spinner in place of the icon and blocks the news press; the close button is not
   * affected.
   */
  busy?: boolean;
  onPress: () => void;
  onClose?: () => void;
}

/** A piece of news above the screens, one tap from what it offers. */
export function TopPill({ icon, text, label, busy = false, onPress, onClose }: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.pill}>
      <Press label={label ?? text} disabled={busy} onPress={onPress} dark style={styles.news}>
        {busy ? <Spinner color={colors.white} /> : <Icon name={icon} size={18} color={colors.white} />}
        <Text type="meta" color={colors.white} style={styles.text}>
          {text}
        </Text>
      </Press>
      {onClose && (
        <Press label={t('close')} hitSlop={8} onPress={onClose} style={styles.close}>
          <Icon name="x" size={18} color={colors.white} />
        </Press>
      )}
    </View>
  );
}

/**
 * Both the news and its text may shrink, so a long text wraps inside the 480 limit instead of
 * pushing the close button out.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    maxWidth: 480,
    marginHorizontal: space.x3,
    marginVertical: space.x1,
    borderRadius: radius.sheet,
    backgroundColor: colors.navy950,
    overflow: 'hidden',
  },
  news: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x2,
    flexShrink: 1,
    minHeight: 44,
    paddingHorizontal: space.x4,
    paddingVertical: space.x2,
  },
  text: { flexShrink: 1 },
  close: { paddingHorizontal: space.x3, minHeight: 44, justifyContent: 'center' },
});
