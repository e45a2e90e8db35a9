import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { ask } from '@/platform/dialogs';

/** Asks whoever goes back what becomes of changes that are not saved yet. `save` says whether they are afterwards. */
export function useUnsavedChanges(changed: boolean, save: () => Promise<boolean>): void {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const mayGo = useEffectEvent(async () => {
    const question = { title: t('unsavedTitle'), confirm: t('saveChanges'), cancel: t('unsavedLeave') };
    return !(await ask(question)) || (await save());
  });
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        const { action } = event.data;
        if (!changed || action.type !== 'GO_BACK') return;
        event.preventDefault();
        void mayGo().then((may) => may && navigation.dispatch(action));
      }),
    [navigation, changed],
  );
}
