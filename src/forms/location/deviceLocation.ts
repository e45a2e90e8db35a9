import { forgetWithPerson } from '@/core/forgetting';
import { within } from '@/core/within';
import { ask, type Question } from '@/platform/dialogs';
import { location, type Place, type Position } from '@/platform/location';
import { plainItems } from '@/platform/plainItems';

const EXPLAINED = 'velmora.location.explained';
const FRESH_MS = 300_000;
const POSITION_WAIT_MS = 12_000;
const OLDEST_KNOWN_MS = 600_000;
const PLACE_WAIT_MS = 8_000;

/** Where the phone is, with the address there if it knows one. */
export interface LocationFix extends Position {
  readonly place: Place | null;
}

let last: { readonly fix: LocationFix; readonly at: number } | null = null;
let underWay: Promise<LocationFix | null> | null = null;
forgetWithPerson(() => {
  last = null;
});

/**
 * One position serves every form for five minutes, and callers that come while it is read share it. Null when
 * there is none, for whatever reason. Without a permission the explanation shows once on a phone, and after
 * that only when the user `asked` for their position.
 */
export async function readDeviceLocation(explanation: Question, asked = false): Promise<LocationFix | null> {
  if (last && Date.now() - last.at < FRESH_MS) return last.fix;
  if (!location.isSupported()) return null;
  underWay ??= read(explanation, asked)
    .catch(() => null)
    .then((fix) => {
      if (fix) last = { fix, at: Date.now() };
      underWay = null;
      return fix;
    });
  return underWay;
}

async function read(explanation: Question, asked: boolean): Promise<LocationFix | null> {
  if (!(await isAllowed(explanation, asked))) return null;
  const position =
    (await within(POSITION_WAIT_MS, location.current())) ?? (await location.lastKnown(OLDEST_KNOWN_MS));
  if (!position) return null;
  const place = await within(PLACE_WAIT_MS, location.placeAt(position)).catch(() => null);
  return { ...position, place: place ?? null };
}

async function isAllowed(explanation: Question, asked: boolean): Promise<boolean> {
  const { granted, canAskAgain } = await location.permission();
  if (granted || !canAskAgain) return granted;
  const explained = (await plainItems.get(EXPLAINED).catch(() => null)) === '1';
  if (explained && !asked) return false;
  await plainItems.set(EXPLAINED, '1').catch(() => {});
  return (await ask(explanation)) && (await location.askPermission()).granted;
}
