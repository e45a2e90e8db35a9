import { lineName } from '@/core/domain/lines';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';

type Code = string | null | undefined;

/** A code of the insurer's records in words; nothing for a missing one. */
export function useCode() {
  const { td } = useTranslation();
  return (code: Code): string => (code ? td(`caCode_${code}`, code) : '');
}

/** How far a payment is compared with the bank; "pending" alone would speak of the payment. */
export function useReconciliation() {
  const { t } = useTranslation();
  const code = useCode();
  return (status: Code): string => (status === 'PENDING' ? t('caAwaitingReconciliation') : code(status));
}

/** Filters a list by a member that holds such a code. */
export function useCodeFilter() {
  const { t } = useTranslation();
  const code = useCode();
  return <Name extends string>(key: Name, title: CopyKey, words = code) => ({
    key,
    title: t(title),
    get: (record: { readonly [name in Name]?: Code }) => ({ value: record[key], label: words(record[key]) }),
  });
}

/** The kind of insurance that a line's code stands for. */
export function useLineName() {
  const { language } = useTranslation();
  return (code: Code): string => lineName(code, language);
}
