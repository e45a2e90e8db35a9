import { useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { openLink } from '@/platform/links';
import { TopPill } from './TopPill';
import { useRuntime } from './useRuntime';

/** Says that the store has a newer app, as long as the server recommends it. */
export function NewVersionNotice() {
  const { t } = useTranslation();
  const release = useRuntime((state) => state.bootstrap?.release);
  const [closed, setClosed] = useState(false);
  if (!release?.update_recommended || closed) return null;

  const storeUrl = release.store_url;
  return (
    <TopPill
      icon="download"
      text={t('newVersionAvailable', { version: release.latest_version ?? '' })}
      onPress={() => storeUrl && void openLink(storeUrl)}
      onClose={() => setClosed(true)}
    />
  );
}
