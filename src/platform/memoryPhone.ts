import type { AppPlace } from './appState';
import type { Folder } from './files';
import type { Place, Position } from './location';
import type { NotificationData } from './notifications';
import type { Permission } from './permission';
import type { PickedFile } from './pickers';

/** A value that tests set and the app listens to. */
class Watched<T> {
  now: T;
  private readonly listeners = new Set<(value: T) => void>();
  constructor(private readonly first: T) {
    this.now = first;
  }
  listen(listener: (value: T) => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }
  set(value: T) {
    if (value === this.now) return;
    this.now = value;
    for (const listener of [...this.listeners]) listener(value);
  }
  /** Modules that listened when they were loaded go on listening, and are not told. */
  reset() {
    this.now = this.first;
  }
}

const FIRST_DEVICE = {
  manufacturer: 'Tecno',
  model: 'Spark 10',
  osVersion: '13',
  appVersion: '1.0.0',
  buildVersion: '1',
  languages: ['en-CM'],
};

const firstState = () => ({
  secure: new Map<string, string>(),
  plain: new Map<string, string>(),
  /** By address, see `files.uri`. */
  files: new Map<string, Buffer>(),
  folders: new Set<Folder>(['document', 'cache']),
  /** What the person who holds the phone does. */
  user: {
    confirms: true,
    allows: true,
    hasBiometrics: true,
    hasScreenLock: true,
    unlocks: true,
    picks: [] as PickedFile[],
  },
  permissions: {
    notifications: { granted: false, canAskAgain: true } as Permission,
    camera: { granted: false, canAskAgain: true } as Permission,
    location: { granted: false, canAskAgain: true } as Permission,
  },
  /** Null on a phone that cannot be located. */
  whereabouts: null as { position: Position; place: Place | null } | null,
  mobileData: false,
  /** What a full phone will find of its secure items when it starts again; null while there is room. */
  secureWhenFull: null as Map<string, string> | null,
  pushProjectId: 'project' as string | null,
  /** Whether a new version of the app's code can be downloaded. */
  newVersion: false,
  crashes: [] as unknown[],
  /** Every operation so far, as "files.move queue": also links opened, texts shared, questions asked. */
  steps: [] as string[],
});

let faults: { operation: string; key?: string | undefined; error: Error }[] = [];
let stepsLeft = Number.POSITIVE_INFINITY;

/**
 * The phone that unit tests run on: `@/platform/x` is `x.memory.ts` there. Every operation is a step
 * named after its function ("secureItems.set", "files.move"), and any of them can be made to fail or
 * to be the last one before the app is killed.
 */
export const memoryPhone = {
  ...firstState(),
  place: new Watched<AppPlace>('active'),
  online: new Watched(true),
  highContrast: new Watched(false),
  pushToken: new Watched('ExponentPushToken[1]'),
  tapped: new Watched<NotificationData | null>(null),
  device: {
    ...FIRST_DEVICE,
    languageTags: () => memoryPhone.device.languages,
  },

  /** A new phone, out of the box. */
  reset() {
    this.restart();
    Object.assign(this, firstState());
    Object.assign(this.device, FIRST_DEVICE);
    for (const watched of [this.place, this.online, this.highContrast, this.pushToken, this.tapped])
      watched.reset();
  },

  /** The next operation of this name (on this key, if given) fails. Call it twice for two failures. */
  failNext(operation: string, key?: string, error = new Error(`${operation} failed`)) {
    faults.push({ operation, key, error });
  },

  /** Kills the app after so many more steps: what it then asks of the phone is never done nor answered. */
  killAfter(steps: number) {
    stepsLeft = steps;
  },

  /** From now on the phone writes no files, and stores no secure items but says so only when one is removed. */
  fillUp() {
    this.secureWhenFull ??= new Map(this.secure);
  },

  /** The phone as it was left, for an app started anew: nothing fails any more. */
  restart() {
    this.secureWhenFull = null;
    faults = [];
    stepsLeft = Number.POSITIVE_INFINITY;
  },

  /** For the services: `halfDone` leaves what an interrupted operation leaves. */
  async step(operation: string, key?: string, halfDone?: () => void): Promise<void> {
    if (stepsLeft <= 0) {
      if (stepsLeft === 0) halfDone?.();
      stepsLeft = -1;
      return new Promise(() => {});
    }
    stepsLeft -= 1;
    this.steps.push(key === undefined ? operation : `${operation} ${key}`);
    const fault = faults.find((each) => each.operation === operation && (each.key ?? key) === key);
    if (!fault) return;
    faults.splice(faults.indexOf(fault), 1);
    halfDone?.();
    throw fault.error;
  },

  async askPermission(name: keyof ReturnType<typeof firstState>['permissions']): Promise<Permission> {
    await this.step('askPermission', name);
    const permission = this.permissions[name];
    if (permission.canAskAgain) permission.granted = this.user.allows;
    return { ...permission };
  },
};
