/*
 * Lets a person choose the zone that dates are shown in, from a list loaded through SettingsApi.
 * There is no save button: pick stores each choice as it is made and puts the outcome in a notice.
 * Following the default is null for useTimezone but DEFAULT_ZONE for the field, so the two are
 * exchanged on the way in and on the way out.
 */
import { useState } from 'react';
import { SettingsApi } from '@/core/api/settings';
import { MasterValuesField } from '@/forms/fields/MasterValuesField';
import { useTimezone } from '@/i18n/timezone';
import { translate } from '@/i18n/translate';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { actionErrorText } from '@/ui/kit/actionErrorText';
import { Card } from '@/ui/kit/Card';
import { Notice } from '@/ui/kit/Notice';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { DEFAULT_ZONE, timezoneValues, zoneName } from './timezoneValues';

/** The zone that the app shows dates in; a choice holds at once, everywhere. */
export function TimezonePicker() {
  const { t, language } = useTranslation();
  // own is empty while the person follows the default, business is the zone named in the label of
  // that default, and timezone is the one reported as current under the field.
  const { timezone, own, business, save } = useTimezone();
  const [result, setResult] = useState<{ text: string; tone: 'ok' | 'error' } | null>(null);

  const zones = useLoad(SettingsApi.timezones);
  // Both languages are filled in because a value of the list carries a label for each, while t
  // speaks only the current one.
  const defaultLabel = {
    en: translate('en', 'timezoneDefault', { tz: business }),
    fr: translate('fr', 'timezoneDefault', { tz: business }),
  };

  const pick = async (zone: string) => {
    setResult(null);
    try {
      // DEFAULT_ZONE is a code of the list and no real zone, so it must not be saved as one.
      await save(zone === DEFAULT_ZONE ? null : zone);
      setResult({ text: t('timezoneSaved'), tone: 'ok' });
    } catch (error) {
      setResult({ text: actionErrorText(error, t('actionFailed')), tone: 'error' });
    }
  };

  // The field gets the state of the load unchanged, with only its data turned into list values.
  // Its valueLabel is worked out here and not looked up, so the present choice has a name even
  // before the zones have arrived.
  return (
    <Card>
      <Text type="cardTitle" role="heading" aria-level={2}>
        {t('timezoneTitle')}
      </Text>
      <Text color={colors.neutral700}>{t('timezoneBody')}</Text>
      <MasterValuesField
        load={{ ...zones, data: zones.data && { values: timezoneValues(zones.data, defaultLabel) } }}
        label={t('timezoneTitle')}
        domain="settings"
        list="timezones"
        required
        suggest={false}
        otherAllowed={false}
        value={own ?? DEFAULT_ZONE}
        valueLabel={own ? zoneName(own) : defaultLabel[language]}
        onChange={pick}
      />
      <Text type="meta" color={colors.neutral600}>
        {t('timezoneCurrent', { tz: timezone })}
      </Text>
      {result && <Notice {...result} />}
    </Card>
  );
}
