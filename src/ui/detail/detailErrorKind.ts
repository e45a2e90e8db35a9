import { recordOf } from '@/core/domain/json';

export type DetailErrorKind = 'forbidden' | 'missing' | 'offline' | 'error';

/** Why a record could not be loaded, as far as it matters to whoever wants to see it. */
export function detailErrorKind(error: unknown): DetailErrorKind {
  const { status, code } = recordOf(error);
  if (status === 403) return 'forbidden';
  if (status === 404) return 'missing';
  return code === 'NETWORK_UNAVAILABLE' || code === 'REQUEST_TIMEOUT' ? 'offline' : 'error';
}
