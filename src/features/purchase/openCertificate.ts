/*
 * Fetches a policy's certificate, checks that its address can be opened and hands it to the
 * document viewer. Null means it was handed over; a string is a translated message for the caller
 * to show, so failures of the request do not throw.
 */
import { PolicyApi } from '@/core/api/policies';
import { isNotFound } from '@/core/domain/errors';
import { openableUrl } from '@/core/domain/openableUrl';
import type { Translator } from '@/i18n/useTranslation';
import { openDocumentUrl } from '@/ui/documents/openDocument';

/** Shows a policy's certificate, or gives the words that say why there is none to show. */
export async function openCertificate(policyId: string, t: Translator['t']): Promise<string | null> {
  try {
    const { download_url, serial_number: serial } = await PolicyApi.certificate(policyId);
    const url = openableUrl(download_url);
    // Without a serial number the sentence is left with two spaces in a row, which become one.
    if (!url) return t('pdCertPending', { serial: serial ?? '' }).replace('  ', ' ');
    openDocumentUrl(url, t('pdCertificate'), serial ? `certificate-${serial}` : undefined);
    return null;
  } catch (error) {
    return isNotFound(error) ? t('pdCertNone') : t('pdCertFailed');
  }
}
