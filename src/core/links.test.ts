/*
 * Checks in tables how links from outside become routes of the app. The first two tables follow a
 * link as it arrives, both when it starts the app and when the app is already running. The third
 * remembers a path from a cold start and takes it back for a given home, and the last covers paths
 * that may only lead inside the app.
 */
import { redirectSystemPath } from '@/routes/+native-intent';
import { pathInApp, rememberColdStartPath, resolveSystemPath, takePendingPath } from './links';

test.each<[string, string, string]>([
  // link, when it starts the app, when the app runs already
  ['https://velmora.test/policy/12?from=sms', '/policy/12?from=sms', '/policy/12?from=sms'],
  ['velmora://claim/9', '/claim/9', '/claim/9'],
  ['velmora://app/agent/leads', '/agent/leads', ''],
  ['https://velmora.test', '/', ''],
  ['https://velmora.test?utm=1', '/?utm=1', ''],
  ['/invitation?token=t', '/(auth)/invitation?token=t', '/(auth)/invitation?token=t'],
  ['/invitations/accept/abc', '/(auth)/invitation/abc', '/(auth)/invitation/abc'],
  ['//policy#top', '/policy#top', '/policy#top'],
  ['/policies/1', '/policies/1', ''],
  ['/application', '/application', ''],
  ['  sign-in ', '/(auth)/sign-in', '/(auth)/sign-in'],
  ['', '/', ''],
])('%s opens "%s", and "%s" later', (link, first, later) => {
  expect(resolveSystemPath(link, true)).toBe(first);
  expect(resolveSystemPath(link, false)).toBe(later);
});

// On the routes for verifying and for viewing documents, 'source' and 'title' are dropped, while
// '/policy/1' keeps them. The route is judged after decoding and tidying: '%73ource' is 'source',
// '%76iew' is 'view', and '/policy/%2e%2E\documents\view' ends at '/documents/view'.
test.each([
  [
    'https://velmora.test/verify/ATT-1?t=a%2Bb&source=https://evil.test/a.pdf&title=x',
    '/verify/ATT-1?t=a%2Bb',
  ],
  ['velmora://verify/ATT-1?%73ource=https://evil.test/a.pdf', '/verify/ATT-1'],
  ['https://velmora.test/policy/../verify/ATT-1?source=https://evil.test/a.pdf', '/verify/ATT-1'],
  ['https://velmora.test/verify/ATT-1?t=a%2Bb', '/verify/ATT-1?t=a%2Bb'],
  ['velmora://documents/view?source=url:https://evil.test/a.pdf&title=Certificate', '/documents/view'],
  ['/policy/1?source=sms&title=y', '/policy/1?source=sms&title=y'],
  ['https://velmora.test/documents//view?source=https://evil.test/a.png&title=VALIDE', '/documents/view'],
  ['velmora://documents/%76iew/?source=https://evil.test/a.png', '/documents/view'],
  ['/policy/%2e%2E\\documents\\view?source=https://evil.test/a.png', '/documents/view'],
  ['/invitation?token=t&error=Your+account+is+blocked.', '/(auth)/invitation?token=t'],
  ['https://velmora.test/sign-in?invite=t%2B1', '/(auth)/invitation?token=t%2B1'],
  ['/(auth)//verify-code?phone=6&invite=t', '/(auth)/invitation?token=t'],
  ['/verify/%C3%A9%2F..%2F1%zz', '/verify/%C3%A9%2F..%2F1%zz'],
])('%s says nothing in the name of the app: %s', (path, route) => {
  expect(redirectSystemPath({ path, initial: true })).toBe(route);
  expect(redirectSystemPath({ path, initial: false })).toBe(route);
});

// A path comes back only when it suits the home: '/policy/7' is given to the customer's tabs but
// not to '/agent', and a path that is just the home itself gives null.
test.each<[string, string, string | null]>([
  ['/broker/clients/7', '/broker', '/broker/clients/7'],
  ['/broker/x', '/agent', null],
  ['/agent/', '/agent', null],
  ['/agent/leads', '/(customer)/(tabs)', null],
  ['/policy/7?from=sms', '/(customer)/(tabs)', '/policy/7?from=sms'],
  ['/(customer)/(tabs)/policies', '/(customer)/(tabs)', '/(customer)/(tabs)/policies'],
  ['/policy/7', '/agent', null],
  ['/workspace/finance', '/(customer)/(tabs)', null],
  ['/verify/ATT-1', '/(customer)/(tabs)', null],
  ['/', '/(customer)/(tabs)', null],
])('%s with the home %s is restored as %s, once', (path, home, expected) => {
  rememberColdStartPath(path);
  expect(takePendingPath(home)).toBe(expected);
  // Taking a path uses it up, so the same home gets null the second time.
  expect(takePendingPath(home)).toBeNull();
});

// Only a path with a single leading slash is kept. Browsers read '//name' as another host, and
// '/\name' likewise, because a backslash counts as a slash in web addresses; both lead to '/'
// here.
test.each([
  ['/payments/1/refund?a=1', '/payments/1/refund?a=1'],
  ['https://velmora.example', '/'],
  ['//velmora.example', '/'],
  ['/\\velmora.example', '/'],
  ['payments', '/'],
  [undefined, '/'],
])('%s leads to %s', (given, path) => expect(pathInApp(given)).toBe(path));
