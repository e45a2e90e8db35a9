import { plainItems } from '@/platform/plainItems';
import { isRecord, parseJson } from './domain/json';
import { SecureJson } from './secureJson';

const ONBOARDING_SEEN = 'velmora.onboarding_seen';
const PENDING_ONBOARDING = 'velmora.pending_customer_onboarding';
const MARKETING_CONSENT = 'velmora.marketing_consent';
const PICKING_FOR = 'velmora.picking_for';
const UNTOLD_LANGUAGE = 'velmora.untold_language';
/** One item for each list: what was searched and chosen there can hold names and number plates. */
export const FILTER_SETS = 'velm.filters.';
/** In the secure store; versions before kept it among the plain items. */
const PROFILE_EXTRAS = 'velmora.profile_extras';

/** What the camera is open for: the phone may close the app behind it. */
export interface Picking {
  readonly screen: string;
  /** In ms. */
  readonly since: number;
  /** Whether a start of the app has found the picture, and its screen has not taken it over yet. */
  readonly found?: boolean;
}

export interface ProfileExtras {
  readonly address_line1: string;
  readonly city: string;
  readonly region: string;
  readonly occupation: string;
  readonly date_of_birth: string;
  readonly beneficiaries: readonly {
    readonly full_name: string;
    readonly relationship: string;
    readonly share_percent: number | string;
  }[];
  readonly submitted_at?: string | null;
}

export const emptyProfileExtras: ProfileExtras = {
  address_line1: '',
  city: '',
  region: '',
  occupation: '',
  date_of_birth: '',
  beneficiaries: [],
};

const isSet = async (key: string) => (await plainItems.get(key).catch(() => null)) === '1';
const put = (key: string, value: string) => plainItems.set(key, value).catch(() => {});
const drop = (key: string) => plainItems.remove(key).catch(() => {});

/** Small facts about this phone's user. Nothing here is worth stopping for: no operation fails. */
export const Preferences = {
  onboardingSeen: () => isSet(ONBOARDING_SEEN),
  markOnboardingSeen: () => put(ONBOARDING_SEEN, '1'),

  /** Whether a customer who has just signed up still has to be sent to the identity check. */
  setPendingOnboarding: (pending: boolean) =>
    pending ? put(PENDING_ONBOARDING, '1') : drop(PENDING_ONBOARDING),
  /** True once. */
  async takePendingOnboarding(): Promise<boolean> {
    const pending = await isSet(PENDING_ONBOARDING);
    if (pending) await drop(PENDING_ONBOARDING);
    return pending;
  },

  setPicking: (picking: Picking | null) =>
    picking ? put(PICKING_FOR, JSON.stringify(picking)) : drop(PICKING_FOR),
  async picking(): Promise<Picking | null> {
    const stored = parseJson((await plainItems.get(PICKING_FOR).catch(() => null)) ?? '');
    return isRecord(stored) ? (stored as unknown as Picking) : null;
  },

  marketingConsent: () => isSet(MARKETING_CONSENT),
  setMarketingConsent: (given: boolean) => put(MARKETING_CONSENT, given ? '1' : '0'),

  /** Whether the account has not heard yet of the language that the person chose in the app. */
  isLanguageUntold: () => isSet(UNTOLD_LANGUAGE),
  setLanguageUntold: (untold: boolean) => (untold ? put(UNTOLD_LANGUAGE, '1') : drop(UNTOLD_LANGUAGE)),

  async profileExtras(): Promise<ProfileExtras> {
    const stored = await SecureJson.read<Partial<ProfileExtras> | null>(PROFILE_EXTRAS, null);
    return stored ? { ...emptyProfileExtras, ...stored } : migrateProfileExtras();
  },
  saveProfileExtras: (extras: ProfileExtras) => SecureJson.write(PROFILE_EXTRAS, extras).catch(() => {}),
  async forgetProfileExtras(): Promise<void> {
    await drop(PROFILE_EXTRAS);
    await SecureJson.remove(PROFILE_EXTRAS);
  },

  /** What belongs to the person. Someone who has just signed up keeps the way to the identity check, and the language. */
  async clearPersonal({ keepPendingOnboarding = false } = {}): Promise<void> {
    await Preferences.forgetProfileExtras();
    await drop(MARKETING_CONSENT);
    await drop(PICKING_FOR);
    if (keepPendingOnboarding && (await isSet(PENDING_ONBOARDING))) return;
    await drop(PENDING_ONBOARDING);
    await drop(UNTOLD_LANGUAGE);
  },
};

async function migrateProfileExtras(): Promise<ProfileExtras> {
  const stored = parseJson((await plainItems.get(PROFILE_EXTRAS).catch(() => null)) ?? '');
  if (!isRecord(stored)) return emptyProfileExtras;
  const extras = { ...emptyProfileExtras, ...stored };
  try {
    await SecureJson.write(PROFILE_EXTRAS, extras);
    await drop(PROFILE_EXTRAS);
  } catch {
    // The plain record stays until its secure copy exists.
  }
  return extras;
}
