import { router } from 'expo-router';
import type { PolicyRecord } from '@/core/api/policies';
import { openLink } from '@/platform/links';
import { useAction } from '@/ui/data/useAction';
import { contactLink } from './contactLink';

/** Reaches a person; when no other way works, by a question to support. */
export function useContactProvider({ carrier_id }: PolicyRecord) {
  const { running: busy, run, isHere } = useAction();

  const contact = () =>
    run(async () => {
      const link = await contactLink(carrier_id);
      if (isHere() && !(link && (await openLink(link)))) router.push('/support/new');
    });

  return { busy, contact };
}
