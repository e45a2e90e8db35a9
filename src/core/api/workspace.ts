/*
 * Fetches the dashboard of a workspace and the table of one of its modules. Both answers pass
 * through `rows`, so a screen gets lists even where the server sent none. The table is asked for
 * as sent and tidied here in part, since its cells must not be altered.
 */
import { isRecord } from '../domain/json';
import { rows } from '../page';
import { api } from '../request';
import { elementsIn, tidyAnswer } from '../tidyAnswer';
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

/** A list that the server leaves out is empty. */
export const WorkspaceApi = {
  dashboard: async (): Promise<WorkspaceDashboard> => {
    const answer = await api<Partial<WorkspaceDashboard>>('/mobile/workspace/dashboard');
    return { ...answer, metrics: rows(answer.metrics), modules: rows(answer.modules) };
  },
  module: async (name: string): Promise<WorkspaceModuleTable> => {
    // `asSent` keeps the answer as the server wrote it, which is why the columns are tidied by
    // hand below.
    const answer = await api<Partial<WorkspaceModuleTable>>(path`/mobile/workspace/modules/${name}`, {
      asSent: true,
    });
    // The rows may come as an object around their elements instead of a list. Where `elementsIn`
    // gives nothing, the value goes on unchanged. Entries that are no records are dropped at the
    // end.
    const records = (isRecord(answer.rows) && elementsIn(answer.rows)) || answer.rows;
    // Only the cells stay as they came.
    return { ...answer, columns: rows(tidyAnswer(answer.columns)), rows: rows(records).filter(isRecord) };
  },
};
