/*
 * Draws a red banner for emergencies that dials a number when pressed, or falls back to the
 * contact route given by the parent.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { openLink } from '@/platform/links';
import { Banner } from '@/ui/brand/Banner';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

interface Props {
  phone?: string | null;
  /** Reaches somebody in another way. */
  onContact: () => Promise<void>;
}

export function EmergencyStrip({ phone, onContact }: Props) {
  const { t } = useTranslation();
  // Empty text counts as no number, both here and in `call`, so the pill does not promise a number
  // that the press would not dial.
  const pill = phone || t('pdContact');
  // Contacts in the other way in two cases: there is no number, or `openLink` reports that the
  // `tel:` link did not open, as may happen on a device that cannot call.
  const call = async () => {
    if (!phone || !(await openLink(`tel:${phone}`))) await onContact();
  };
  return (
    <Banner
      icon="phone-call"
      tint="red"
      title={t('pdEmergencyTitle')}
      body={t('pdEmergencyBody')}
      label={`${t('pdEmergencyTitle')}. ${pill}`}
      onPress={call}
      right={
        <View style={styles.pill}>
          <Text type="caption" color={colors.white}>
            {pill}
          </Text>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  pill: {
    paddingHorizontal: space.x3,
    paddingVertical: space.x2,
    borderRadius: radius.pill,
    backgroundColor: colors.dangerText,
  },
});
