/*
 * Renders one evidence file that is still waiting in the upload store as a card. What stands below
 * the file's row follows from three facts: whether `progress` is set, whether an error is kept,
 * and whether the claim still takes files. While a file is being sent there is a percentage with a
 * bar and no buttons; otherwise the person reads the failure or a plain status line and can remove
 * the file, or send it while the claim is open. The card holds no progress of its own: both
 * actions go to the store by id, and the outcome comes back through the `upload` prop.
 */
import { StyleSheet, View } from 'react-native';
import { errorMessage } from '@/core/domain/errors';
import { type EvidenceUpload, useEvidenceUploads } from '@/core/evidenceUploads';
import { useTranslation } from '@/i18n/useTranslation';
import { ask } from '@/platform/dialogs';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { InSight } from '@/ui/kit/InSight';
import { Notice } from '@/ui/kit/Notice';
import { ProgressBar } from '@/ui/kit/ProgressBar';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { EvidenceRow } from './EvidenceRow';

interface Props {
  upload: EvidenceUpload;
  /** What it shows or was asked for. */
  name: string;
  /** Whether the insurer still takes files. */
  isOpen: boolean;
}

/** A file that has not arrived yet: how far it is, or what the person can do with it. */
export function UploadProgress({ upload, name, isOpen }: Props) {
  const { t, language } = useTranslation();
  const { id, evidenceType, mimeType, size, progress, error, isLoose } = upload;
  // Taken from the store's current state without subscribing to it, since only the two actions are
  // needed here.
  const { send, remove } = useEvidenceUploads.getState();
  // Null alone means idle. A progress of 0 already counts as sending, so the bar appears at 0
  // percent and both buttons are gone.
  const isSending = progress !== null;
  /** Why it failed before is no matter where nothing can be sent any more. */
  const problem = isOpen && error;
  // Progress is a fraction: 0.254 becomes 25, a multiple of 25, so that label is announced, while
  // 0.26 becomes 26 and stays silent.
  const percent = Math.round((progress ?? 0) * 100);
  const label = t('claimEvidenceUploading', { percent });

  const askAndRemove = async () => {
    const question = { title: t('evidenceRemoveQ'), body: t('evidenceRemoveBody', { name }) };
    // The file is removed only once the person has confirmed; after a cancel it keeps its place in
    // the store.
    if (await ask({ ...question, confirm: t('remove'), cancel: t('cancel'), danger: true })) await remove(id);
  };

  return (
    <Card>
      <EvidenceRow
        item={{ id, evidence_type: evidenceType, mime_type: mimeType, size_bytes: size }}
        name={name}
      />
      {isSending && (
        <View style={styles.part}>
          {/* Speaking every percent would leave no time for anything else. */}
          <Text type="label" aria-live={percent % 25 === 0 ? 'polite' : 'off'}>
            {label}
          </Text>
          <ProgressBar label={label} value={percent} />
        </View>
      )}
      {!isSending && Boolean(problem) && (
        <InSight>
          <Notice tone="error" text={errorMessage(problem, t('evidenceUploadFailed'), language)} />
        </InSight>
      )}
      {!isSending && !problem && (
        <Text type="meta" color={colors.neutral700}>
          {t(isOpen ? 'evidenceUnsent' : 'evidenceLockedBody')}
        </Text>
      )}
      {isLoose && isOpen && <Notice tone="error" text={t('evidenceLoose')} />}
      {!isSending && (
        <View style={styles.choice}>
          {isOpen && (
            <Button
              size="small"
              icon="upload"
              label={t(error ? 'evidenceSendAgain' : 'evidenceSend')}
              hint={name}
              onPress={() => void send(id)}
            />
          )}
          <Button size="small" variant="tertiary" label={t('remove')} hint={name} onPress={askAndRemove} />
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  part: { gap: space.x2 },
  choice: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2 },
});
