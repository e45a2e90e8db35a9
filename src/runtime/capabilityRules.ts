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

export interface CapabilitySet {
  readonly modules: Readonly<Record<string, ModuleCapability>>;
}

export function hasPermission(
  permissions: readonly string[] | null | undefined,
  permission: string,
): boolean {
  return permissions?.some((held) => held === '*' || held === permission) ?? false;
}

export function canUseCarrierModule(
  permissions: readonly string[] | null | undefined,
  module: CarrierModule,
  capabilities?: CapabilitySet | null,
): boolean {
  if (!hasPermission(permissions, CARRIER_MODULE_PERMISSION[module])) return false;
  const name = CARRIER_MODULE_CAPABILITY[module];
  return name ? (capabilities?.modules[name]?.view ?? true) : true;
}

export function specialistCarrierModules(
  portal: Portal | null | undefined,
  permissions: readonly string[] | null | undefined,
  capabilities?: CapabilitySet | null,
): CarrierModule[] {
  const modules = (portal && SPECIALIST_CARRIER_MODULES[portal]) || [];
  return modules.filter((module) => canUseCarrierModule(permissions, module, capabilities));
}

export function carrierShellAllowed(
  portal: Portal | null | undefined,
  permissions: readonly string[] | null | undefined,
  capabilities?: CapabilitySet | null,
): boolean {
  return portal === 'carrier' || specialistCarrierModules(portal, permissions, capabilities).length > 0;
}
