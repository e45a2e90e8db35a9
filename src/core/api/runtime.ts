/*
 * Carries what the server and the app tell each other about the app itself: its release, locks and
 * services one way, telemetry and reported problems the other. The start-up answer and the
 * telemetry are requested anonymously, so neither depends on a signed-in person. Each call sets
 * its own time limit, between five and ten seconds.
 */
import type { SentList } from '../domain/json';
import { environmentConfig, type LegalDocuments } from '../environment';
import { api } from '../request';
import { path, post } from './calls';

/** What the server says about the app itself: may it run, is it old, how is it locked. */
export interface RuntimeBootstrap {
  /**
   * Each part may be missing or null, and so may the members within it, so a reader needs a
   * default at both levels.
   */
  maintenance?: { active?: boolean | null; message?: string | null } | null;
  release?: {
    force_update?: boolean | null;
    minimum_version?: string | null;
    update_recommended?: boolean | null;
    latest_version?: string | null;
    store_url?: string | null;
  } | null;
  security?: {
    relock_grace_seconds?: number | null;
    session_idle_timeout_seconds?: number | null;
  } | null;
  environment?: { banner?: string | null } | null;
  legal?: LegalDocuments | null;
  services?: SentList<{ key: string; status?: string | null; message?: string | null }>;
}

export interface TelemetryEvent {
  event: string;
  correlation_id: string;
  app_version: string;
  release_channel: string;
  attributes: Readonly<Record<string, string | number | boolean | null>>;
}

export interface IssueReport {
  route: string;
  note: string;
}

/** What the server tells the app itself, and hears from it. */
export const RuntimeApi = {
  bootstrap: ({ version, build, channel }: { version: string; build: string; channel: string }) =>
    api<RuntimeBootstrap>(
      path`/mobile/runtime/bootstrap?version=${version}&build=${build}&channel=${channel}`,
      { anonymous: true, timeoutMs: 8000 },
    ),
  telemetry: (event: TelemetryEvent) =>
    post('/mobile/runtime/telemetry', event, { anonymous: true, timeoutMs: 5000 }),
  // With no network retries it is sent once, and a lost connection shows at once instead of after
  // repeats.
  capabilities: () => api<unknown>('/mobile/capabilities', { timeoutMs: 10000, networkRetries: 0 }),
};

/** Problems with the app that people report. */
export const IssueReportApi = {
  // Platform and version come after the spread, so they win over members of the same name in
  // `input`.
  report: (input: IssueReport) =>
    post(
      '/mobile/issue-reports',
      { ...input, platform: 'android', app_version: environmentConfig.appVersion },
      { idempotent: false, timeoutMs: 8000 },
    ),
};
