import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/kit/Icon';
import { Toggle } from '@/ui/kit/Toggle';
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
      <Toggle
        label={t('locSettingTitle')}
        on={on ?? true}
        onChange={(enabled) => {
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
