import type { DeviceRecord } from '@/core/api/account';
import type { Translator } from '@/i18n/useTranslation';
import type { ReportedField } from './ReportedFields';

export function deviceFields(
  device: DeviceRecord,
  { t, date }: Pick<Translator, 't' | 'date'>,
): ReportedField[] {
  const { platform, os_version, first_seen_at, last_seen_at } = device;
  return [
    [t('devFieldPlatform'), [platform, os_version].filter(Boolean).join(' ')],
    [t('devFieldModel'), device.model],
    [t('devFieldApp'), device.app_version],
    [t('devFieldFirstSeen'), first_seen_at && date(first_seen_at, true)],
    [t('devFieldLastSeen'), date(last_seen_at, true)],
    [t('devFieldLastAuth'), device.last_auth_method],
    [t('devFieldLocation'), device.approx_location],
  ];
}
