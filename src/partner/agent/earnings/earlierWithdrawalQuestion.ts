/*
 * Words the dialog that asks about an earlier withdrawal of the same amount. The flag isRepeat
 * picks both the closing text and the confirm button, so the two cannot disagree on what a yes
 * will do.
 */
import { fcfa } from '@/i18n/format';
import type { Translator } from '@/i18n/useTranslation';
import type { Question } from '@/platform/dialogs';
import { joined } from '../../joined';
import { withdrawalVocab } from './earnings';
import type { EarlierWithdrawal } from './requestWithdrawal';

/** Before the same amount is ordered again: by its amount, time and state the agent knows the earlier order. */
export function earlierWithdrawalQuestion(
  { sent, withdrawal, isRepeat }: EarlierWithdrawal,
  { t, td, date }: Pick<Translator, 't' | 'td' | 'date'>,
): Question {
  const word = withdrawal && withdrawalVocab(withdrawal.status);
  // Without a listed withdrawal there is no status to name, only whether the server knew the order
  // or never answered.
  const state = word
    ? td(`withdrawalSt_${word}`, word)
    : t(sent.isUnlisted ? 'ernWdUnlisted' : 'ernWdUnanswered');
  const ordered = date(withdrawal?.requested_at ?? sent.at, true);
  return {
    title: t('ernWdEarlierTitle'),
    body: `${joined(fcfa(sent.order.amount_minor), ordered, state)}\n\n${t(isRepeat ? 'ernWdRepeatBody' : 'ernWdAnotherBody')}`,
    cancel: t('cancel'),
    confirm: t(isRepeat ? 'ernWdRepeat' : 'ernWdAnother'),
  };
}
