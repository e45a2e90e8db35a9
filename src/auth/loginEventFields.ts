import type { LoginEventRecord } from '@/core/api/account';
import type { Translator } from '@/i18n/useTranslation';
import { timeOf } from './loginActivity';
import type { ReportedField } from './ReportedFields';
import { methodWords } from './useLoginEventLabel';

export function loginEventFields(
  event: LoginEventRecord,
  { t, date, timeZone, language }: Translator,
): ReportedField[] {
  return [
    [t('laFieldDevice'), event.device_name],
    [t('laFieldPlatform'), event.platform],
    [t('laFieldApp'), event.app_version && `Velmora v${event.app_version}`],
    [t('laFieldMethod'), methodWords(event.method)],
    // The server tells the country only.
    [t('laFieldCity'), null],
    [t('laFieldCountry'), event.country_code],
    [t('laFieldDate'), date(event.occurred_at)],
    [t('laFieldTime'), timeOf(event.occurred_at, timeZone, language)],
    [t('laFieldRecognized'), t(event.new_device ? 'no' : 'yes')],
    [t('laFieldIp'), event.masked_ip],
  ];
}
