/*
 * Sends small events to the server, each with the current screen and only those attributes that
 * may leave the phone. Every event passes through send, which cleans the attributes and turns any
 * failure into a status instead of throwing; capture and the fallback build on that. The screen is
 * module state: setScreen has to run before an event for that event to carry the right place.
 */
import { RuntimeApi, type TelemetryEvent } from '@/core/api/runtime';
import { environmentConfig } from '@/core/environment';
import { randomUuid } from '@/platform/random';
import { onUncaughtError } from '@/platform/uncaughtErrors';

type Attributes = Readonly<Record<string, unknown>>;

const MAX_ATTRIBUTES = 20;
const MAX_TEXT = 120;
/**
 * Matches anywhere in an attribute's name, whatever the case, so harmless names can fall out too:
 * shipping_fee contains "pin".
 */
const PERSONAL = /name|email|phone|token|address|document|payload|body|pin|otp|password/i;

/**
 * Taken when this module is first loaded, so the launch duration counts from there.
 */
const launchedAt = Date.now();
let screen = 'unknown';
let listensToErrors = false;

/** The address of a screen without what it shows: identifiers and queries stay on the phone. */
export function maskPath(path: string): string {
  const [address = ''] = path.split('?');
  return address.replace(/\/([\da-f-]{6,}|\d+)/gi, '/:id').slice(0, MAX_TEXT);
}

function clean(attributes: Attributes): TelemetryEvent['attributes'] {
  // An attribute of the caller replaces screen or platform but keeps its place at the front, so
  // these two survive the cut to 20.
  const all: Attributes = { screen, platform: 'android', ...attributes };
  const kept = Object.entries(all).flatMap(([name, value]) =>
    isPlain(value) && !PERSONAL.test(name) ? [[name, shortened(value)] as const] : [],
  );
  return Object.fromEntries(kept.slice(0, MAX_ATTRIBUTES));
}

type Plain = string | number | boolean | null;

const isPlain = (value: unknown): value is Plain =>
  value === null || ['string', 'number', 'boolean'].includes(typeof value);
const shortened = (value: Plain) => (typeof value === 'string' ? value.slice(0, MAX_TEXT) : value);

/**
 * A thrown value that is no Error, or an Error with an empty name, is told as Error. The message
 * is left out.
 */
export const nameOf = (error: unknown): string => (error instanceof Error && error.name) || 'Error';

/** Small events that tell the server how the app fares. They never fail towards the caller. */
export const Telemetry = {
  setScreen(path: string): void {
    screen = maskPath(path) || '/';
  },
  screen: (): string => screen,

  /** Gives the status of a failure, 0 without an answer, and nothing when the event arrived. */
  async send(event: string, attributes: Attributes = {}): Promise<number | undefined> {
    // The identifier and the cleaning are inside the try as well, so a failure there also ends as
    // 0.
    try {
      await RuntimeApi.telemetry({
        event,
        correlation_id: randomUuid(),
        app_version: environmentConfig.appVersion,
        release_channel: environmentConfig.releaseChannel,
        attributes: clean(attributes),
      });
      return undefined;
    } catch (error) {
      // Anything can be thrown, even null, which could not be destructured without the empty
      // object.
      const { status } = (error ?? {}) as { status?: unknown };
      return typeof status === 'number' ? status : 0;
    }
  },

  async capture(event: string, attributes?: Attributes): Promise<void> {
    await Telemetry.send(event, attributes);
  },

  /** For events that an older server does not know and refuses. */
  async captureWithFallback(event: string, fallback: string, attributes?: Attributes): Promise<void> {
    const failure = await Telemetry.send(event, attributes);
    // Only 422 leads to a second try; with 403 or no answer (0) the event is given up. The refused
    // name travels along as error_code.
    if (failure === 422) await Telemetry.send(fallback, { error_code: event, ...attributes });
  },

  launched: (): Promise<void> => Telemetry.capture('APP_LAUNCHED', { duration_ms: Date.now() - launchedAt }),

  installGlobalHandlers(): void {
    if (listensToErrors) return;
    listensToErrors = true;
    onUncaughtError((error, isFatal) => {
      const kind = isFatal ? 'fatal' : 'nonfatal';
      void Telemetry.capture(isFatal ? 'APP_CRASHED' : 'JS_EXCEPTION', {
        reason: `${kind}:${nameOf(error)}`,
      });
    });
  },
};
