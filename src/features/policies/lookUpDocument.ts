/*
 * Verifies a document by its reference, with a second try under a dashed spelling.
 */
import { PublicApi } from '@/core/api/verification';
import { statusCode } from '@/core/domain/statuses';

/** Many write "ATT 2027 00056" for "ATT-2027-00056". What they wrote comes first. */
export async function lookUpDocument(reference: string, token?: string) {
  const answer = await PublicApi.verifyDocument(reference, token);
  // An answer without a status counts as not found.
  const status = statusCode(answer?.status) || 'NOT_FOUND';
  // A run of blanks and dashes becomes one hyphen: "ATT – 2027" turns into "ATT-2027".
  const dashed = reference.replace(/[\s\p{Pd}]+/gu, '-');
  return status === 'NOT_FOUND' && dashed !== reference ? PublicApi.verifyDocument(dashed, token) : answer;
}
