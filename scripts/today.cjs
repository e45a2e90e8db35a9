const ZONE = 'Africa/Douala';

/** Tests live on one day, so that a green run stays green; TODAY=2028-02-29 or 2027-12-31T23:40 names another. */
const { TODAY = '2027-01-04' } = process.env;
const START = Date.parse(`${TODAY.includes('T') ? TODAY : `${TODAY}T10:00`}+01:00`);
if (Number.isNaN(START)) throw new Error(`TODAY=${TODAY} is no day like 2028-02-29 or 2027-12-31T23:40`);
process.env.TZ = ZONE;

/** Runs in a page too, where nothing else of this file is known. */
function shiftDate(ahead) {
  // Also where it was shifted before.
  const Real = Date.prototype.constructor;
  const now = () => Real.now() + ahead;
  function shifted(...given) {
    if (!new.target) return new Real(now()).toString();
    return Reflect.construct(Real, given.length > 0 ? given : [now()], new.target);
  }
  const inherited = Object.getOwnPropertyDescriptors(Real);
  globalThis.Date = Object.defineProperties(shifted, { ...inherited, now: { ...inherited.now, value: now } });
}

/** From now on it is that day, and time goes on from there; says how far it is ahead of the real one. */
function startToday() {
  const ahead = START - Date.prototype.constructor.now();
  shiftDate(ahead);
  return ahead;
}

module.exports = { ZONE, START, shiftDate, startToday };
