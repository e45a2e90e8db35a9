/*
 * Each press asks the server anew for the certificate of one policy. A link that passes
 * `openableUrl` goes to the document opener; every other outcome ends as a translated sentence in
 * `message`.
 */
import { useNavigation } from 'expo-router';
import { useState } from 'react';
import { PolicyApi } from '@/core/api/policies';
import { isNotFound } from '@/core/domain/errors';
import { openableUrl } from '@/core/domain/openableUrl';
import { useTranslation } from '@/i18n/useTranslation';
import { useAction } from '@/ui/data/useAction';
import { openPolicyDocument } from '@/ui/documents/keptDocuments';

/** Opens a policy's certificate, or says why there is nothing to open yet. */
export function useCertificate(policyId: string, policy?: string) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { running: busy, run } = useAction();
  const [message, setMessage] = useState('');

  const open = () =>
    run(async () => {
      // A sentence left from an earlier press would otherwise stand beside the new attempt.
      setMessage('');
      try {
        const { download_url, serial_number: serial } = await PolicyApi.certificate(policyId);
        const url = openableUrl(download_url);
        if (!url) {
          // Without a serial, the blanks on both sides of its place are left.
          setMessage(t('pdCertPending', { serial: serial ?? '' }).replace('  ', ' '));
        } else if (navigation.isFocused()) {
          // The answer may arrive after the person has moved to another screen; then nothing opens
          // over it and `message` stays empty.
          openPolicyDocument({
            policyId,
            policy,
            url,
            title: t('pdCertificate'),
            fileName: serial ? `certificate-${serial}` : undefined,
          });
        }
      } catch (error) {
        setMessage(t(isNotFound(error) ? 'pdCertNone' : 'pdCertFailed'));
      }
    });

  return { busy, message, open };
}
