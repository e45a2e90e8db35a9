import { useEffect, useState } from 'react';
import { StyleSheet, Switch, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { LocationPrefs } from './locationPrefs';

/** Whether forms may read the phone's position by themselves. */
export function LocationAutofillSetting() {
  const { t } = useTranslation();
  const [on, setOn] = useState<boolean>();

  useEffect(() => {
    // A choice made before the stored one is read counts more.
    void LocationPrefs.enabled().then((stored) => setOn((chosen) => chosen ?? stored));
  }, []);

  return (
    <View style={styles.row}>
      <Icon name="map-pin" color={colors.blue600} />
      <View style={styles.texts}>
        <Text type="label">{t('locSettingTitle')}</Text>
        <Text type="meta" color={colors.neutral600}>
          {t('locSettingBody')}
        </Text>
      </View>
      <Switch
        aria-label={t('locSettingTitle')}
        value={on ?? true}
        trackColor={{ true: colors.blue600, false: colors.neutral400 }}
        thumbColor={colors.white}
        onValueChange={(enabled) => {
          setOn(enabled);
          void LocationPrefs.setEnabled(enabled);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3, minHeight: 56 },
  texts: { flex: 1, gap: 2 },
});
