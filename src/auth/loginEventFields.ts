/*
 * Turns one event of the sign-in history into pairs of a translated label and a value, in a fixed
 * order. Pairs without a value are kept.
 */
import type { LoginEventRecord } from '@/core/api/account';
import { dayKey, timeOf } from '@/i18n/dayAndTime';
import type { Translator } from '@/i18n/useTranslation';
import { countryName, platformName } from './deviceWords';
import type { ReportedField } from './ReportedFields';
import { methodWords } from './useLoginEventLabel';

export function loginEventFields(event: LoginEventRecord, translator: Translator): ReportedField[] {
  // Day and time are both worked out from `occurred_at` in this one zone, so they agree: 23:10 UTC
  // gives 00:10 and the next day in Douala.
  const { t, date, timeZone, language } = translator;
  // `new_device` is turned round for the question whether the device was recognized; an event
  // without it reads as yes.
  return [
    [t('laFieldDevice'), event.device_name],
    [t('laFieldPlatform'), platformName(event.platform)],
    [t('laFieldApp'), event.app_version && `Velmora v${event.app_version}`],
    [t('laFieldMethod'), methodWords(event.method, translator)],
    // The server tells the country only.
    [t('laFieldCity'), null],
    [t('laFieldCountry'), countryName(event.country_code, t)],
    [t('laFieldDate'), date(dayKey(event.occurred_at, timeZone))],
    [t('laFieldTime'), timeOf(event.occurred_at, timeZone, language)],
    [t('laFieldRecognized'), t(event.new_device ? 'no' : 'yes')],
    [t('laFieldIp'), event.masked_ip],
  ];
}
