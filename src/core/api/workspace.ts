import { api } from '../request';
import { path } from './calls';

export interface WorkspaceMetric {
  key: string;
  label?: string | null;
  title?: string | null;
  value?: string | number | null;
}

export interface WorkspaceModuleEntry {
  key: string;
  label?: string | null;
  title?: string | null;
  description?: string | null;
  /** What the user must hold to open the module. */
  permission?: string | null;
}

export interface WorkspaceDashboard {
  title?: string | null;
  subtitle?: string | null;
  metrics?: readonly WorkspaceMetric[] | null;
  modules?: readonly WorkspaceModuleEntry[] | null;
}

export interface WorkspaceModuleTable {
  label?: string | null;
  title?: string | null;
  columns?: readonly string[] | null;
  rows?: readonly Readonly<Record<string, unknown>>[] | null;
}

export const WorkspaceApi = {
  dashboard: () => api<WorkspaceDashboard>('/mobile/workspace/dashboard'),
  module: (name: string) => api<WorkspaceModuleTable>(path`/mobile/workspace/modules/${name}`),
};
