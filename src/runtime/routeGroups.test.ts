/*
 * Checks the guard groups against the files in the routes folder, and openGroups against session
 * states and roles. The folder is read once, when the tests load; from its file names come the
 * screens that the groups must list and the addresses that must not collide.
 */
import { readdirSync } from 'node:fs';
import { join, relative } from 'node:path';
import type { SessionStatus } from '@/core/sessionTypes';
import { openGroups, ROUTE_GROUPS, type RouteGroup } from './routeGroups';

const ROUTES = join(__dirname, '../routes');
/**
 * Screens behind the tabs are not listed one by one; the "(customer)" entry stands for them, so
 * the comparison leaves out both.
 */
const TABS = /^\(customer\)\/\(tabs\)\//;

/**
 * Goes down into folders, yet names stay relative to ROUTES and lose .ts or .tsx, as in
 * (customer)/(tabs)/index.
 */
function routeFiles(directory = ROUTES): string[] {
  return readdirSync(directory, { withFileTypes: true }).flatMap((entry) =>
    entry.isDirectory()
      ? routeFiles(join(directory, entry.name))
      : relative(ROUTES, join(directory, entry.name)).replace(/\.tsx?$/, ''),
  );
}

const screens = routeFiles().filter((name) => !name.endsWith('_layout') && name !== '+native-intent');
/**
 * Groups in parentheses and index add nothing to an address, so (customer)/(tabs)/index gives "/".
 * A parameter becomes * whatever its name, so claim/[id] and claim/[key] would count as the same
 * address.
 */
const address = (name: string) =>
  `/${name
    .split('/')
    .filter((segment) => !segment.startsWith('(') && segment !== 'index')
    .map((segment) => (segment.startsWith('[') ? '*' : segment))
    .join('/')}`;

test('every screen stands in one guard group exactly once', () => {
  const grouped = Object.values(ROUTE_GROUPS)
    .flat()
    .filter((name) => name !== '(customer)');
  // Compares sorted lists and not sets, so a screen that is listed twice fails as well as one that
  // is missing.
  expect([...grouped].sort()).toEqual(screens.filter((name) => !TABS.test(name)).sort());
});

test('each address opens one screen; only the start shares "/" with the home tab', () => {
  const shared = screens.filter((name) =>
    screens.some((other) => other !== name && address(other) === address(name)),
  );
  expect(shared.sort()).toEqual(['(customer)/(tabs)/index', 'index']);
});

/**
 * Gives the names of the open groups in the key order of openGroups, which the expected lists have
 * to follow. Without a role there is no workspace.
 */
const open = (status: SessionStatus, role?: string, permissions: string[] = []) => {
  const activeWorkspace = role
    ? { membership_id: 'm', tenant_id: 't', tenant_name: 'T', role_code: role, permissions }
    : null;
  const groups = openGroups({ status, activeWorkspace });
  return (Object.keys(groups) as RouteGroup[]).filter((group) => groups[group]);
};

test.each([
  ['while booting only the signed-out screens', open('booting'), ['signedOut', 'open']],
  ['a workspace left from an ended session opens nothing', open('anonymous', 'AGENT'), ['signedOut', 'open']],
  ['no workspace chosen yet', open('authenticated'), ['signedIn', 'open']],
  ['a role without a portal', open('authenticated', 'JANITOR', ['*']), ['signedIn', 'open']],
  ['a broker clerk', open('authenticated', 'broker_staff'), ['signedIn', 'broker', 'open']],
  [
    'finance with the insurer permission',
    open('authenticated', 'FINANCE_OFFICER', ['carrier.finance.read']),
    ['signedIn', 'carrier', 'workspace', 'open'],
  ],
  [
    'platform administration never the insurer',
    open('authenticated', 'PLATFORM_ADMIN', ['*']),
    ['signedIn', 'workspace', 'open'],
  ],
])('%s', (_, groups, expected) => {
  expect(groups).toEqual(expected);
});
