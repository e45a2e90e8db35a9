/*
 * Decides what a person may see and do from three sources: held permissions, the server's
 * capabilities and the app's own rules. An untyped answer becomes a CapabilitySet through
 * parseCapabilities; capabilityAllows reads it as yes, no or undecided, and gateWithCapability
 * turns that into a final yes or no. Routes and insurer modules are first mapped to a capability
 * name and then pass through the same gate. The functions are pure and keep no state.
 */
import { isRecord, listOf } from '@/core/domain/json';
import type { Portal } from '@/core/portals';
import {
  CARRIER_MODULE_CAPABILITY,
  CARRIER_MODULE_PERMISSION,
  type CarrierModule,
  SPECIALIST_CARRIER_MODULES,
} from './carrierModules';

export interface ModuleCapability {
  readonly view: boolean;
  readonly actions: readonly string[];
}

/** What the server decided for one workspace. It only narrows: a module that it does not name stays open. */
export interface CapabilitySet {
  readonly data_scope: string | null;
  readonly modules: Readonly<Record<string, ModuleCapability>>;
}

const texts = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((item) => typeof item === 'string') : [];

/**
 * Null means that the answer as a whole was unreadable, so nothing is narrowed. A single entry
 * that is no object is left out and stays undecided, but an object without view set to exactly
 * true is a refusal.
 */
export function parseCapabilities(answer: unknown): CapabilitySet | null {
  if (!isRecord(answer) || !isRecord(answer.modules)) return null;
  const modules = Object.entries(answer.modules).flatMap(([name, value]) =>
    isRecord(value) ? [[name, { view: value.view === true, actions: texts(value.actions) }] as const] : [],
  );
  return {
    data_scope: typeof answer.data_scope === 'string' ? answer.data_scope : null,
    modules: Object.fromEntries(modules),
  };
}

/**
 * Only own properties count; a plain lookup of 'constructor' would find an inherited value.
 */
const entryOf = (capabilities: CapabilitySet | null | undefined, module: string) =>
  capabilities && Object.hasOwn(capabilities.modules, module) ? capabilities.modules[module] : undefined;

/** Null when the server has not decided. */
export function capabilityAllows(
  capabilities: CapabilitySet | null | undefined,
  module: string,
  action?: string,
): boolean | null {
  const entry = entryOf(capabilities, module);
  if (!entry) return null;
  // An action needs view as well: with view false, even a listed action is refused.
  return entry.view && (action === undefined || entry.actions.includes(action));
}

export function gateWithCapability(
  own: boolean,
  capabilities: CapabilitySet | null | undefined,
  module?: string | null,
  action?: string,
): boolean {
  // Only an explicit false takes the yes away; null and a missing module leave own as it is, and
  // nothing turns a false own into true.
  return own && (!module || capabilityAllows(capabilities, module, action) !== false);
}

/** A record that lists its actions allows no others, and none that the app's own rule forbids. */
export function allowedAction(
  record: { readonly allowed_actions?: unknown } | null | undefined,
  action: string,
  own: boolean,
): boolean {
  const listed = record?.allowed_actions;
  // Null and undefined both mean that the record lists nothing, whereas an empty list forbids
  // every action.
  return own && (listed == null || listOf(listed).includes(action));
}

const PORTALS = ['agent', 'broker', 'carrier'];

/** The second segment of a partner's route, and the module that it belongs to. */
const HREF_MODULE: Readonly<Record<string, string>> = {
  leads: 'leads',
  clients: 'clients',
  quotes: 'quotes',
  policies: 'policies',
  proposals: 'proposals',
  claims: 'claims',
  renewals: 'renewals',
  wallet: 'commissions',
  commissions: 'commissions',
  staff: 'staff',
  referrals: 'referrals',
  issuance: 'issuance',
  payments: 'payments',
  settlements: 'settlements',
  bordereaux: 'bordereaux',
  'quote-requests': 'quotes',
};

export function moduleForHref(href: string | null | undefined): string | null {
  // The query is cut before splitting and empty parts are dropped:
  // '/carrier/quote-requests/12?tab=a' gives 'carrier' and 'quote-requests', hence the module
  // 'quotes'.
  const [portal = '', segment = ''] = (href ?? '').replace(/\?.*$/s, '').split('/').filter(Boolean);
  return PORTALS.includes(portal) && Object.hasOwn(HREF_MODULE, segment)
    ? (HREF_MODULE[segment] ?? null)
    : null;
}

/**
 * An address outside the known portals and segments has no module and is therefore visible.
 */
export function hrefVisible(capabilities: CapabilitySet | null | undefined, href: string): boolean {
  return gateWithCapability(true, capabilities, moduleForHref(href));
}

export function hasPermission(
  permissions: readonly string[] | null | undefined,
  permission: string,
): boolean {
  // '*' stands for every permission; a missing list holds none.
  return permissions?.some((held) => held === '*' || held === permission) ?? false;
}

export function canUseCarrierModule(
  permissions: readonly string[] | null | undefined,
  module: CarrierModule,
  capabilities?: CapabilitySet | null,
): boolean {
  if (!hasPermission(permissions, CARRIER_MODULE_PERMISSION[module])) return false;
  // Products and partners have no capability name, so for them the permission alone decides.
  const name = CARRIER_MODULE_CAPABILITY[module];
  return gateWithCapability(true, capabilities, name);
}

export function specialistCarrierModules(
  portal: Portal | null | undefined,
  permissions: readonly string[] | null | undefined,
  capabilities?: CapabilitySet | null,
): CarrierModule[] {
  // A portal without a row, 'carrier' included, gets an empty list. The filter keeps the order of
  // the row.
  const modules = (portal && SPECIALIST_CARRIER_MODULES[portal]) || [];
  return modules.filter((module) => canUseCarrierModule(permissions, module, capabilities));
}

export function carrierShellAllowed(
  portal: Portal | null | undefined,
  permissions: readonly string[] | null | undefined,
  capabilities?: CapabilitySet | null,
): boolean {
  // The carrier portal enters without any check; another portal needs at least one module that
  // passes both permission and capabilities.
  return portal === 'carrier' || specialistCarrierModules(portal, permissions, capabilities).length > 0;
}
