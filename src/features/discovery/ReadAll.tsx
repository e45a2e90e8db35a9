/*
 * Offers a button that marks the whole inbox as read, and reports when that fails.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { ActionError } from '@/ui/data/ActionError';
import { Button } from '@/ui/kit/Button';
import type { Inbox } from './useInbox';

/** Marks all notifications as read, while there are others. */
export function ReadAll({ inbox: { unread, reading, readAll } }: { inbox: Inbox }) {
  // The error stands outside the condition, so it can still show once `unread` is 0 and the button
  // is gone.
  const { t } = useTranslation();
  return (
    <>
      {unread > 0 && (
        <Button
          variant="tertiary"
          icon="check"
          label={t('markAllRead')}
          loading={reading.running}
          onPress={readAll}
        />
      )}
      <ActionError error={reading.error} />
    </>
  );
}
