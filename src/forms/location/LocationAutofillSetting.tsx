import { useEffect, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { SwitchRow } from '@/ui/kit/SwitchRow';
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
    <SwitchRow
      icon="map-pin"
      label={t('locSettingTitle')}
      body={t('locSettingBody')}
      on={on ?? true}
      onChange={(enabled) => {
        setOn(enabled);
        void LocationPrefs.setEnabled(enabled);
      }}
    />
  );
}
