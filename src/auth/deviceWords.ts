import type { Translator } from '@/i18n/useTranslation';

const PLATFORMS: Readonly<Record<string, string>> = { android: 'Android', ios: 'iOS', web: 'Web' };

export const platformName = (platform?: string | null): string =>
  PLATFORMS[platform?.toLowerCase() ?? ''] ?? platform ?? '';

/** Nearly everybody signs in at home; cheap phones lack the names of the other countries. */
export const countryName = (code: string | null | undefined, t: Translator['t']): string =>
  code === 'CM' ? t('agentCountryValue') : (code ?? '');
