import type { Translator } from '@/i18n/useTranslation';
import { ask } from '@/platform/dialogs';

/** Before a claim with another policy begins beside one that was not sent. */
export const askForAnotherClaim = ({ t }: Pick<Translator, 't'>) =>
  ask({
    title: t('claimOtherPolicyQ'),
    body: t('claimOtherPolicyBody'),
    confirm: t('continue'),
    cancel: t('cancel'),
  });
