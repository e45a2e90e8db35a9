/*
 * Turns a device record into pairs of a translated label and a value, in a fixed order. A value
 * that is missing keeps its pair, so the number of rows does not depend on the device.
 */
import type { DeviceRecord } from '@/core/api/account';
import type { Translator } from '@/i18n/useTranslation';
import { systemName } from './deviceWords';
import type { ReportedField } from './ReportedFields';
import { methodWords } from './useLoginEventLabel';

export function deviceFields(
  device: DeviceRecord,
  translator: Pick<Translator, 't' | 'td' | 'date'>,
): ReportedField[] {
  // `td` is not taken out here: `methodWords` needs it and gets the whole translator.
  const { t, date } = translator;
  const { platform, os_version, first_seen_at, last_seen_at } = device;
  return [
    [t('devFieldPlatform'), systemName(platform, os_version)],
    [t('devFieldModel'), device.model],
    [t('devFieldApp'), device.app_version],
    [t('devFieldFirstSeen'), first_seen_at && date(first_seen_at, true)],
    [t('devFieldLastSeen'), date(last_seen_at, true)],
    [t('devFieldLastAuth'), methodWords(device.last_auth_method, translator)],
    [t('devFieldLocation'), device.approx_location],
  ];
}
