/*
 * Covers the rules that combine the app's own answer with what the server decided, using one
 * parsed document with deliberately uneven entries. The tables tell three outcomes apart: allowed,
 * refused and undecided, where only a refusal narrows anything.
 */
import {
  allowedAction,
  canUseCarrierModule,
  capabilityAllows,
  gateWithCapability,
  hrefVisible,
  parseCapabilities,
  specialistCarrierModules,
} from './capabilityRules';

/**
 * Wrong types are part of the fixture: the number in data_scope and the 3 among the actions must
 * be dropped, the text 'true' is no yes, and the null entry must vanish.
 */
const caps = parseCapabilities({
  data_scope: 7,
  modules: {
    staff: { view: true, actions: ['view_security', 3] },
    commissions: { view: false },
    quotes: { view: 'true', actions: 'all' },
    payments: { view: false, actions: ['retry'] },
    claims: null,
  },
});

test('a document without modules says nothing', () => {
  expect([null, 'x', {}, { modules: [] }].map(parseCapabilities)).toEqual([null, null, null, null]);
  expect(caps).toMatchObject({ data_scope: null, modules: { staff: { actions: ['view_security'] } } });
});

// Retry is listed for payments but refused, because view is false. The name 'constructor' makes
// sure that inherited object properties are not taken for modules.
test.each([
  ['staff', undefined, true],
  ['staff', 'view_security', true],
  ['staff', 'suspend_access', false],
  ['payments', 'retry', false],
  ['quotes', undefined, false],
  ['claims', undefined, null],
  ['constructor', undefined, null],
])('%s, %s: %s', (module, action, expected) => {
  expect(capabilityAllows(caps, module, action)).toBe(expected);
  expect(gateWithCapability(true, caps, module, action)).toBe(expected !== false);
  expect(gateWithCapability(false, caps, module, action)).toBe(false);
});

// Claims stays visible because its null entry left it undecided, and /search because its first
// segment is no portal.
test.each([
  ['/broker/wallet', false],
  ['/carrier/quote-requests/12?tab=a', false],
  ['/search?role=carrier', true],
  ['/broker/claims', true],
  ['/payments', true],
])('%s is visible: %s', (href, expected) => {
  expect(hrefVisible(caps, href)).toBe(expected);
  expect(hrefVisible(null, href)).toBe(true);
});

// An empty or unreadable list allows nothing, while a missing one leaves the app's own rule in
// charge.
test('a record that lists its actions allows no others, and adds none', () => {
  const listed = [[], ['renew'], 'none'].map((allowed_actions) => ({ allowed_actions }));
  const outcomes = [undefined, {}, ...listed].map((record) => [
    allowedAction(record, 'renew', true),
    allowedAction(record, 'renew', false),
  ]);
  expect(outcomes).toEqual([
    [true, false],
    [true, false],
    [false, false],
    [true, false],
    [false, false],
  ]);
});

test('insurer modules follow the permission first, then the server', () => {
  expect(canUseCarrierModule(['*'], 'payments', caps)).toBe(false);
  // Issuance and policies are also offered to finance, but need other permissions than the one
  // held here.
  expect(specialistCarrierModules('finance', ['carrier.finance.read'])).toEqual([
    'payments',
    'settlements',
    'bordereaux',
  ]);
  expect(specialistCarrierModules('platform_admin', ['*'])).toEqual([]);
});
