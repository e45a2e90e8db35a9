/*
 * Builds the confirmation question for a client who has an open sale or a policy already: an open
 * sale gets fixed wording, while a policy is described in the body by number, status and end date.
 */
import { policyStatusInfo } from '@/core/domain/statuses';
import type { Translator } from '@/i18n/useTranslation';
import type { Question } from '@/platform/dialogs';
import { joined } from '../joined';
import type { SoldAlready } from './sellCover';

/** Before a client is sold what they may have already. */
export function soldAlreadyQuestion(
  earlier: SoldAlready,
  { t, date, language }: Pick<Translator, 't' | 'date' | 'language'>,
): Question {
  const choices = { cancel: t('cancel'), confirm: t('slSecondConfirm') };
  if (earlier === 'open sale') return { title: t('slSecondTitle'), body: t('slSecondBody'), ...choices };
  const { policy, renews } = earlier;
  const stateOf = ({ status }: typeof policy) => policyStatusInfo(status, language);
  // A renewal that waits for its payment renews nothing yet.
  const isRenewed = stateOf(policy).bucket === 'active' && policy.coverage_ends_at;
  const renewed = isRenewed ? renews : undefined;
  // When `policy` is active and has an end date, the body describes the policy in `renews` while
  // the title gives the end date of `policy`. Otherwise, or when `renews` is empty, both speak of
  // `policy`.
  const named = renewed ?? policy;
  const ends = named.coverage_ends_at && t('agEnds', { date: date(named.coverage_ends_at) });
  const cover = joined(named.policy_number || t('agPendingNumber'), stateOf(named).label, ends);
  return {
    title: renewed
      ? t('slRenewedTitle', { date: date(policy.coverage_ends_at) })
      : t(policy.line_code ? 'slCoveredTitle' : 'slSecondTitle'),
    body: `${cover}\n\n${t(renewed ? 'slRenewedBody' : 'slCoveredBody')}`,
    ...choices,
  };
}
