import { lineFamily } from '@/core/domain/lines';
import { humanize } from '@/core/domain/text';
import { useTranslation } from '@/i18n/useTranslation';

type Code = string | null | undefined;

/** A code of the insurer's records in words; nothing for a missing one. */
export function useCode() {
  const { td } = useTranslation();
  return (code: Code): string => (code ? td(`caCode_${code}`, code) : '');
}

/** The kind of insurance that a line's code stands for. */
export function useLineName() {
  const { t } = useTranslation();
  return (code: Code): string => {
    const family = lineFamily(code);
    return family ? t(`lineFamily_${family}`) : humanize(code);
  };
}
