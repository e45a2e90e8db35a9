/*
 * Lists the requirements it is given and lets the person pick and upload a file for each one not
 * yet accepted. A press runs through one shared action: pick a file, read it as base64, send it
 * under the requirement's code, then have the parent reload. The list itself comes from outside,
 * so a new status appears only through onUploaded. Failures of any step end up in the one notice
 * at the foot of the card.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProposalsApi } from '@/core/api/proposals';
import { SpokenError } from '@/core/apiError';
import { errorMessage } from '@/core/domain/errors';
import { requiredDocumentInfo } from '@/core/domain/proposals';
import { statusCode } from '@/core/domain/statuses';
import { useTranslation } from '@/i18n/useTranslation';
import { files } from '@/platform/files';
import { type PickedFile, pickers } from '@/platform/pickers';
import { withPicked } from '@/runtime/withPicked';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { useAction } from '@/ui/data/useAction';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Notice } from '@/ui/kit/Notice';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { DocumentStatusChip } from './DocumentStatusChip';
import type { Requirement } from './requirementsOf';

interface Props {
  proposalId: string;
  requirements: readonly Requirement[];
  /**
   * When false, the list and its statuses stay readable and only the buttons go.
   */
  mayAttach: boolean;
  /** The application has changed. */
  onUploaded: () => Promise<unknown>;
}

/**
 * Limits what the picker is asked for. The guess of a missing type in send also yields only types
 * from this list.
 */
const ACCEPTED_TYPES = ['image/jpeg', 'image/png', 'application/pdf'];

/** The documents that the insurer asks for, each with its way to be sent. */
export function DocumentsCard({ proposalId, requirements, mayAttach, onUploaded }: Props) {
  const { t, language } = useTranslation();
  // One action serves all rows, so its running flag and its error belong to the whole card.
  const upload = useAction();
  // The code of the requirement being sent, or null. It tells which button shows the spinner while
  // upload.running holds back the others. During picking it is still null, so all of them are
  // disabled.
  const [uploading, setUploading] = useState<string | null>(null);

  const send = async (requirement_code: string, { uri, name, mimeType }: PickedFile) => {
    setUploading(requirement_code);
    try {
      // The picker's own type wins. Without one the file name decides, in either case of letters:
      // "scan.PDF" gives application/pdf, and a name without that ending gives image/jpeg.
      const mime_type = mimeType || (/\.pdf$/i.test(name) ? 'application/pdf' : 'image/jpeg');
      // Whatever the reason for a failed read, it is replaced by an error that carries a
      // translated sentence for the person.
      const file_base64 = await files.readBase64(uri).catch(() => {
        throw new SpokenError(t('prFileUnreadable'));
      });
      await ProposalsApi.uploadDocument(proposalId, { requirement_code, mime_type, file_base64 });
      // Awaited before the finally block, so the button keeps its spinner until the parent has
      // finished reloading and not just until the upload is through.
      await onUploaded();
    } finally {
      // Runs after a failure too. Otherwise the spinner would stay on that row.
      setUploading(null);
    }
  };
  // The file reaches send only through withPicked, which is given the picking and the sending as
  // two separate steps.
  const pickAndSend = (code: string) =>
    withPicked(
      () => pickers.document(ACCEPTED_TYPES),
      (file) => send(code, file),
    );

  return (
    <Card style={styles.card}>
      <SectionHeading icon="file-text" title={t('prRequiredDocs')} />
      {requirements.length === 0 && <Text color={colors.neutral700}>{t('prNoDocs')}</Text>}
      {requirements.map(({ code, label, mandatory, status, notes }) => {
        // Once a document has one of these statuses its button is gone, whatever mayAttach says.
        const isAccepted = ['VERIFIED', 'ACCEPTED'].includes(statusCode(status));
        // Decides only the wording. Nothing sent (null) or a status with the danger tone reads as
        // an upload; any other status reads as a replacement.
        const isReplaceable = status !== null && requiredDocumentInfo(status).tone !== 'danger';
        return (
          <View key={code} style={styles.document}>
            <View style={styles.heading}>
              <Text style={styles.label}>{mandatory ? label : `${label} ${t('prDocOptional')}`}</Text>
              <DocumentStatusChip status={status} mandatory={mandatory} />
            </View>
            {Boolean(notes) && (
              <Text type="meta" color={colors.neutral600}>
                {notes}
              </Text>
            )}
            {mayAttach && !isAccepted && (
              <Button
                size="small"
                variant="secondary"
                icon="upload"
                label={t(isReplaceable ? 'prReplace' : 'prUpload')}
                hint={label}
                loading={uploading === code}
                disabled={upload.running && uploading !== code}
                onPress={() => void upload.run(() => pickAndSend(code))}
              />
            )}
          </View>
        );
      })}
      {Boolean(upload.error) && (
        <Notice tone="error" text={errorMessage(upload.error, t('prUploadFailed'), language)} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.x4 },
  document: { gap: space.x2 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  label: { flex: 1 },
});
