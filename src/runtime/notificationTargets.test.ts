/*
 * Lists payloads with the route each one opens, for customers and then for partners, where null
 * means that the notification leads nowhere.
 */
import { PUBLIC_SITE_URL } from '@/core/environment';
import { resolveNotificationTarget, resolvePortalTarget } from './notificationTargets';

test.each<[unknown, string | null]>([
  [{ category: 'security', path: '/claims' }, '/account/security'],
  [{ type: 'SECURITY' }, '/account/security'],
  [{ path: '', target: '/wallet' }, '/wallet'],
  [{ path: 7, url: '/wallet' }, '/wallet'],
  [{ path: ' velmora://policy/42 ' }, '/policy/42'],
  [{ path: 'velmora:///policy/42' }, null],
  [{ path: 'VELMORA://policy/42' }, null],
  [{ path: `${PUBLIC_SITE_URL}/app/claim/7?tab=docs` }, '/claim/7?tab=docs'],
  [{ path: `${PUBLIC_SITE_URL}/app` }, null],
  [{ path: 'https://elsewhere.test/policy/1' }, null],
  [{ path: 'mailto:someone@velmora.test' }, null],
  [{ path: '/policy/../admin' }, null],
  [{ path: '//elsewhere.test/policy/1' }, null],
  [{ path: '/policies/' }, '/(customer)/(tabs)/policies'],
  [{ path: '/policies/?page=2' }, '/(customer)/(tabs)/policies'],
  [{ path: '/policy/5/' }, '/policy/5'],
  [{ path: '/admin' }, null],
  [{ path: '/policy/%2e%2e/admin' }, null],
  [{ path: '/documents//view?source=https://evil.test/a.png&title=VALIDE' }, '/documents/view'],
  [{ path: '/' }, null],
  [{}, null],
  [null, null],
  ['/wallet', null],
])('%j leads to %s', (payload, expected) => {
  expect(resolveNotificationTarget(payload)).toBe(expected);
});

// The route must begin with the home and a slash, so `/brokers/7` is not under `/broker`. A home
// that is not text allows no portal route, yet security notifications still open.
test.each<[object, unknown, string | null]>([
  [{ path: 'velmora://broker/claims/7' }, '/broker', '/broker/claims/7'],
  [{ path: '/broker/claims/7' }, '/agent', null],
  [{ path: '/brokers/7' }, '/broker', null],
  [{ path: '/broker/../carrier/claims/7' }, '/broker', null],
  [{ path: '/policy/7' }, '/broker', null],
  [{ category: 'security', path: '/broker/claims/7' }, '/broker', '/account/security'],
  [{ path: '/broker/claims/7' }, { pathname: '/workspace/[role]' }, null],
])('%j leads a partner at home in %j to %s', (payload, home, expected) => {
  expect(resolvePortalTarget(payload, home)).toBe(expected);
});
