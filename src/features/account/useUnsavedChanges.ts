import { useNavigation } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { choose } from '@/platform/dialogs';

/** Asks whoever goes back what becomes of changes that are not saved yet. `save` says whether they are afterwards. */
export function useUnsavedChanges(changed: boolean, save: () => Promise<boolean>): void {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const mayGo = useEffectEvent(async () => {
    const way = await choose(t('unsavedTitle'), { leave: t('unsavedLeave'), save: t('saveChanges') });
    return way === 'leave' || (way === 'save' && (await save()));
  });
  useEffect(
    () =>
      navigation.addListener('beforeRemove', (event) => {
        const { action } = event.data;
        if (!changed || action.type !== 'GO_BACK') return;
        event.preventDefault();
        // Whoever did not wait for the saving has left by then, and would go back twice.
        void mayGo().then((may) => may && navigation.isFocused() && navigation.dispatch(action));
      }),
    [navigation, changed],
  );
}
