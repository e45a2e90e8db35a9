import type { Translator } from '@/i18n/useTranslation';

const PLATFORMS: Readonly<Record<string, string>> = { android: 'Android', ios: 'iOS', web: 'Web' };

export const platformName = (platform?: string | null): string =>
  PLATFORMS[platform?.toLowerCase() ?? ''] ?? platform ?? '';

/** "Android 14", whether or not the version names the system itself. */
export function systemName(platform?: string | null, version?: string | null): string {
  const name = platformName(platform);
  const isNamed = name && version?.toLowerCase().startsWith(name.toLowerCase());
  return [name, isNamed ? version?.slice(name.length).trim() : version].filter(Boolean).join(' ');
}

/** Nearly everybody signs in at home; cheap phones lack the names of the other countries. */
export const countryName = (code: string | null | undefined, t: Translator['t']): string =>
  code === 'CM' ? t('agentCountryValue') : (code ?? '');
