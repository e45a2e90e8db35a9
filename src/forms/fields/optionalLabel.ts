import type { Translator } from '@/i18n/useTranslation';

/** Few questions may be left out, so these are marked and not the others. */
export const optionalLabel = (label: string, required: boolean | undefined, t: Translator['t']): string =>
  required ? label : `${label} ${t('mdOptional')}`;
