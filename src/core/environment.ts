/*
 * Gathers what the build was configured with: the API address, the public site, the environment
 * and the app's version. These values are worked out once, when the module loads, and then serve
 * as defaults for the configuration check and as the base of the legal links.
 */
import { device } from '@/platform/device';

/**
 * Expo puts `EXPO_PUBLIC_` values in place at build time, which needs the full name written out.
 * With `||` an empty setting counts as unset.
 */
export const PRODUCTION_API_BASE_URL = process.env.EXPO_PUBLIC_API_BASE_URL || '';

/** The public web site: the same host as the API unless the build names another one. */
export const PUBLIC_SITE_URL = (
  process.env.EXPO_PUBLIC_SITE_URL || originOf(PRODUCTION_API_BASE_URL)
).replace(/\/+$/, '');

const APP_ENV = process.env.EXPO_PUBLIC_APP_ENV || 'production';

export interface EnvironmentConfig {
  readonly environment: string;
  readonly apiBaseUrl: string;
  readonly releaseChannel: string;
  readonly appVersion: string;
  readonly buildVersion: string;
  readonly relockGraceSeconds?: number;
  readonly idleTimeoutSeconds?: number;
}

/**
 * The version falls back to "0.0.0" where the device reports none.
 */
export const environmentConfig: EnvironmentConfig = {
  environment: APP_ENV,
  apiBaseUrl: PRODUCTION_API_BASE_URL,
  releaseChannel: process.env.EXPO_PUBLIC_RELEASE_CHANNEL || 'production',
  appVersion: device.appVersion || '0.0.0',
  buildVersion: device.buildVersion || 'development',
};

export type ConfigurationIssue = 'INVALID_APP_ENV' | 'HTTPS_API_REQUIRED' | 'NON_PRODUCTION_API_HOST';

/**
 * Looked for anywhere in the address, so a scheme, port or path around the host makes no
 * difference.
 */
const NON_PRODUCTION_HOSTS = ['example.com', 'localhost', '10.0.2.2'];

/** What keeps this build from talking to its server; empty when nothing does. */
export function productionConfigurationIssues(
  environment = APP_ENV,
  apiBaseUrl = PRODUCTION_API_BASE_URL,
): ConfigurationIssue[] {
  const issues: ConfigurationIssue[] = [];
  if (environment !== 'staging' && environment !== 'production') issues.push('INVALID_APP_ENV');
  if (!apiBaseUrl.startsWith('https://')) issues.push('HTTPS_API_REQUIRED');
  if (NON_PRODUCTION_HOSTS.some((host) => apiBaseUrl.includes(host))) issues.push('NON_PRODUCTION_API_HOST');
  return issues;
}

export interface LegalDocuments {
  readonly privacy_policy_url?: string | null;
  readonly account_deletion_url?: string | null;
  readonly terms_url?: string | null;
}

export interface LegalLinks {
  readonly privacy: string;
  readonly accountDeletion: string;
  readonly terms: string;
}

/**
 * Each link falls back by itself, so one address from the server doesn't require the others. `||`
 * treats an empty address like a missing one.
 */
export function legalLinks(legal?: LegalDocuments | null): LegalLinks {
  return {
    privacy: legal?.privacy_policy_url || `${PUBLIC_SITE_URL}/privacy`,
    accountDeletion: legal?.account_deletion_url || `${PUBLIC_SITE_URL}/account/delete`,
    terms: legal?.terms_url || `${PUBLIC_SITE_URL}/terms`,
  };
}

function originOf(url: string): string {
  return /^https?:\/\/[^/]+/i.exec(url)?.[0] ?? '';
}
