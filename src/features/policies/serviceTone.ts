import { statusCode } from '@/core/domain/statuses';
import type { StatusTone } from '@/core/domain/tones';

const DONE = ['COMPLETED', 'APPROVED', 'CLOSED', 'RESOLVED'];
const REFUSED = ['REJECTED', 'CANCELLED', 'DECLINED'];

/** The colour of a request by where it stands. */
export function serviceTone(status: string | null | undefined): StatusTone {
  const code = statusCode(status);
  if (DONE.includes(code)) return 'success';
  return REFUSED.includes(code) ? 'danger' : 'info';
}
