import { router, useNavigation } from 'expo-router';
import { useState } from 'react';
import type { PolicyRecord } from '@/core/api/policies';
import { openLink } from '@/platform/links';
import { contactLink } from './contactLink';

/** Reaches a person; when no other way works, by a question to support. */
export function useContactProvider({ carrier_id }: PolicyRecord) {
  const navigation = useNavigation();
  const [busy, setBusy] = useState(false);

  const contact = async () => {
    setBusy(true);
    const link = await contactLink(carrier_id);
    // Who has gone on to another screen is not called back from it.
    if (navigation.isFocused() && !(link && (await openLink(link)))) router.push('/support/new');
    setBusy(false);
  };

  return { busy, contact };
}
