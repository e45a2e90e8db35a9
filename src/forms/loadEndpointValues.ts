import { api } from '@/core/request';
import { apiPath } from './apiPath';
import { endpointValues } from './endpointValues';
import type { MasterValue } from './masterValues';

/** The choices of a field that come from one of the server's own lists, such as the person's policies. */
export async function loadEndpointValues(endpoint: string, valueKey: string): Promise<MasterValue[]> {
  const path = apiPath(endpoint);
  const separator = path.includes('?') ? '&' : '?';
  const answer = await api(`${path}${separator}per_page=100`, { envelope: true, timeoutMs: 12_000 });
  return endpointValues(answer, valueKey);
}
