/*
 * Draws one large pressable area that invites the person to add a file, with a chip naming the
 * request if the next file is meant for one. It opens no picker: a press only calls `onPress`, and
 * the parent decides what appears. `expanded` changes nothing in how the area looks; it is there
 * to tell assistive technology whether the choices are open.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

interface Props {
  disabled: boolean;
  /** Whether the ways to add a file are shown. */
  expanded: boolean;
  onPress: () => void;
  /** What the next file is for, in words. */
  wanted?: string | null;
}

/** The large button under which the ways to add a file appear. */
export function DropZone({ disabled, expanded, onPress, wanted }: Props) {
  const { t } = useTranslation();
  return (
    <Press
      disabled={disabled}
      aria-expanded={expanded}
      onPress={onPress}
      style={[styles.zone, disabled && styles.disabled]}
    >
      <Icon name="cloud-upload" size={36} color={colors.blue600} />
      <Text type="cardTitle">{t('claimTapToAdd')}</Text>
      <View style={styles.pill}>
        <Text type="label" color={colors.white}>
          {t('claimChooseFiles')}
        </Text>
      </View>
      <Text type="meta" color={colors.neutral600}>
        {t('claimFileKinds')}
      </Text>
      {Boolean(wanted) && <StatusChip tone="warning" label={t('evidenceForRequest', { name: wanted })} />}
    </Press>
  );
}

/**
 * The pill looks like a button but is a plain view inside the `Press`, so the whole zone is a
 * single target. Disabling fades the zone with all that is in it.
 */
const styles = StyleSheet.create({
  zone: {
    alignItems: 'center',
    gap: space.x2,
    padding: space.x5,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: colors.blue300,
    borderRadius: radius.feature,
    backgroundColor: colors.blue50,
    overflow: 'hidden',
  },
  disabled: { opacity: 0.5 },
  pill: {
    paddingHorizontal: space.x5,
    paddingVertical: space.x2,
    borderRadius: radius.pill,
    backgroundColor: colors.blue600,
  },
});
