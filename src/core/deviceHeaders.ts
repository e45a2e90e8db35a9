import { device } from '@/platform/device';
import { environmentConfig } from './environment';

let known: Readonly<Record<string, string>> | undefined;

/** What the server's device list shows about this phone. A header without a value is left out. */
export function deviceHeaders(): Readonly<Record<string, string>> {
  known ??= describe();
  return known;
}

function describe(): Record<string, string> {
  const headers = {
    'X-Device-Model': clean([clean(device.manufacturer, 40), clean(device.model, 80)].join(' '), 120),
    'X-OS-Version': osVersion(),
    'X-App-Version': clean(environmentConfig.appVersion, 40),
  };
  return Object.fromEntries(Object.entries(headers).filter(([, value]) => value));
}

function osVersion(): string {
  const version = clean(device.osVersion, 40);
  return version && `android ${version}`.slice(0, 40);
}

/** A header holds printable ASCII only: anything else makes the request fail. */
function clean(value: unknown, length: number): string {
  if (typeof value !== 'string' && typeof value !== 'number') return '';
  return String(value)
    .replace(/[^ -~]/g, '')
    .trim()
    .slice(0, length);
}
