import type { Translator } from '@/i18n/useTranslation';
import type { Question } from '@/platform/dialogs';
import { joined } from '../joined';
import type { SoldAlready } from './sellCover';

/** Before a client is sold what they may have already. */
export function soldAlreadyQuestion(
  earlier: SoldAlready,
  { t, date }: Pick<Translator, 't' | 'date'>,
): Question {
  const choices = { cancel: t('cancel'), confirm: t('slSecondConfirm') };
  if (earlier === 'open sale') return { title: t('slSecondTitle'), body: t('slSecondBody'), ...choices };
  const { policy, isRenewal } = earlier;
  const until = date(policy.coverage_ends_at);
  const cover = joined(policy.policy_number || t('agPendingNumber'), t('agEnds', { date: until }));
  return {
    title: isRenewal ? t('slRenewedTitle', { date: until }) : t('slCoveredTitle'),
    body: `${cover}\n\n${t(isRenewal ? 'slRenewedBody' : 'slCoveredBody')}`,
    ...choices,
  };
}
