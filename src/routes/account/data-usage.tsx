/*
 * Lets the user flip three offline settings and writes them when the button is pressed. The stored
 * values come from the resilience store, the flips are kept in local state on top of them, and the
 * merged result feeds both the switches and the save.
 */
import { useEffect, useState } from 'react';
import { useResilience } from '@/core/connectivity';
import type { OfflineSettings } from '@/core/offlineQueue';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import type { IconName } from '@/ui/kit/iconPaths';
import { Screen } from '@/ui/kit/Screen';
import { SwitchRow } from '@/ui/kit/SwitchRow';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

/**
 * The satisfies check ties each key to a field of OfflineSettings and each text to a known copy
 * key, while as const keeps the keys literal, so choice[key] has the type of these three fields
 * and not of every setting.
 */
const ROWS = [
  { key: 'low_data_mode', icon: 'activity', label: 'lowData', hint: 'lowDataHint' },
  { key: 'wifi_only_uploads', icon: 'wifi', label: 'wifiOnly', hint: 'wifiOnlyHint' },
  { key: 'compress_images', icon: 'image', label: 'compressImages', hint: 'compressImagesHint' },
] as const satisfies readonly {
  key: keyof OfflineSettings;
  icon: IconName;
  label: CopyKey;
  hint: CopyKey;
}[];

export default function DataUsage() {
  const { t } = useTranslation();
  const settings = useResilience((state) => state.settings);
  // Holds just the keys the user has touched, so values that hydrate later still show through for
  // the rest. With low_data_mode stored as false and flipped to true, choice has true for it,
  // while wifi_only_uploads keeps following the store.
  const [switched, setSwitched] = useState<Partial<OfflineSettings>>({});
  const choice = { ...settings, ...switched };
  const { hydrate, updateSettings } = useResilience.getState();

  useEffect(() => {
    // A failed hydrate is swallowed: the screen then goes on with the settings the store already
    // holds.
    hydrate().catch(() => {});
  }, [hydrate]);

  return (
    <Screen>
      <BrandHeader title={t('dataUsage')} right={null} />
      <Card>
        {ROWS.map(({ key, icon, label, hint }) => (
          <SwitchRow
            key={key}
            icon={icon}
            tint={choice[key] ? 'blue' : 'neutral'}
            label={t(label)}
            body={t(hint)}
            on={choice[key]}
            onChange={(on) => setSwitched({ ...switched, [key]: on })}
          />
        ))}
      </Card>
      <Button label={t('continue')} onPress={() => void updateSettings(choice).catch(() => {})} />
      <Card>
        <Text type="cardTitle" role="heading" aria-level={2}>
          {t('accessibility')}
        </Text>
        <Text color={colors.neutral700}>{t('accessibilityBody')}</Text>
      </Card>
    </Screen>
  );
}
