/*
 * Splits picked files by size and lets the small ones through at once. The question is put only
 * when the Wi-Fi-only setting, a large file and mobile data come together.
 */
import { useResilience } from '@/core/connectivity';
import { formatBytes } from '@/core/domain/claimRecords';
import type { Translator } from '@/i18n/useTranslation';
import { ask } from '@/platform/dialogs';
import { onMobileData } from '@/platform/mobileData';

/**
 * 5,242,880 bytes. A file of exactly this size isn't large, as the test is strictly greater.
 */
const LARGE_BYTES = 5 * 1024 ** 2;

/** Gives those that may go. Whoever sends large files over Wi-Fi only is asked once before they cost mobile data. */
export async function mayGoNow<File extends { readonly size: number }>(
  files: readonly File[],
  { t, language }: Translator,
): Promise<readonly File[]> {
  const { wifi_only_uploads } = useResilience.getState().settings;
  const large = files.filter(({ size }) => size > LARGE_BYTES);
  // The cheap checks come first, so the connection is looked up only when its answer matters.
  if (!wifi_only_uploads || large.length === 0 || !(await onMobileData())) return files;
  const bytes = large.reduce((sum, { size }) => sum + size, 0);
  const isSure = await ask({
    title: t('evidenceSendNow'),
    body: t('evidenceSendNowBody', { size: formatBytes(bytes, language) ?? '' }),
    confirm: t('evidenceSend'),
    cancel: t('updateLater'),
  });
  // A no holds back the large files only: of 1 MB and 8 MB, the 1 MB file still goes.
  return isSure ? files : files.filter((file) => !large.includes(file));
}
