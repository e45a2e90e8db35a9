import { PUBLIC_SITE_URL } from '@/core/environment';
import { resolveNotificationTarget } from './notificationTargets';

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
