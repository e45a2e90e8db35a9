import { useResilience } from '@/core/connectivity';
import { formatBytes } from '@/core/domain/claimRecords';
import type { Translator } from '@/i18n/useTranslation';
import { ask } from '@/platform/dialogs';
import { onMobileData } from '@/platform/mobileData';

const LARGE_BYTES = 5 * 1024 ** 2;

/** Whoever sends large files over Wi-Fi only is asked before one costs them mobile data. */
export async function mayGoNow(size: number, { t, language }: Translator): Promise<boolean> {
  const { wifi_only_uploads } = useResilience.getState().settings;
  if (!wifi_only_uploads || size <= LARGE_BYTES || !(await onMobileData())) return true;
  return ask({
    title: t('evidenceSendNow'),
    body: t('evidenceSendNowBody', { size: formatBytes(size, language) ?? '' }),
    confirm: t('evidenceSend'),
    cancel: t('updateLater'),
  });
}
