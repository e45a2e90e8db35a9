/*
 * Shows the details of a document, opens its file and shares its reference. Opening asks the
 * server for access each time, merges the answer into the loaded record and then opens the link.
 * Sharing needs no request, because it sends only a text with the label and the reference, not the
 * link.
 */
import { useLocalSearchParams } from 'expo-router';
import { View } from 'react-native';
import { type DocumentRecord, DocumentsApi } from '@/core/api/documents';
import { SpokenError } from '@/core/apiError';
import { openableUrl } from '@/core/domain/openableUrl';
import { statusKey } from '@/features/policies/documentCentre';
import { useTranslation } from '@/i18n/useTranslation';
import { shareText } from '@/platform/share';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { ActionError } from '@/ui/data/ActionError';
import { useAction } from '@/ui/data/useAction';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { openDocumentUrl } from '@/ui/documents/openDocument';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { InfoRow } from '@/ui/kit/InfoRow';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function DocumentPreview() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  const record = useLoad(() => DocumentsApi.show(id), [id], 'documents');
  // Kept apart from the load, so a failed opening shows its error between the card and the buttons
  // while the document stays on screen.
  const opening = useAction();

  /** Each opening asks for a link of its own, which soon ends; the document itself may go on for longer. */
  const open = (document: DocumentRecord) =>
    opening.run(async () => {
      // Everything below depends on this answer; if the call fails, the record is left as it was.
      const access = await DocumentsApi.access(id);
      // The order of the spreads matters: access overwrites the document's fields, then the
      // document's own expires_at is put back. Otherwise a document valid for a year would show
      // the end of a link that lasts minutes.
      record.setData({ ...document, ...access, expires_at: document.expires_at });
      // The signed link is preferred and the plain one used only when it is null or missing.
      const url = openableUrl(access.signed_url ?? access.url);
      // Thrown inside the action, so that it is handled like a failed request and the missing file
      // can be told in the reader's language.
      if (!url) throw new SpokenError(t('docNoFile'));
      // The request takes time. Someone who has left the screen meanwhile should not have a
      // document open over whatever they are doing now.
      if (opening.isHere()) openDocumentUrl(url, access.label ?? '', access.share_reference ?? undefined);
    });

  return (
    <DetailScreen
      title={t('docTitle')}
      subtitle={t('docSubtitle')}
      loadingLabel={t('docLoading')}
      failedLabel={t('docLoadFailed')}
      record={record}
    >
      {(document) => (
        <>
          <DocumentCard document={document} />
          <ActionError error={opening.error} fallback={t('docOpenFailed')} />
          <View style={{ gap: space.x3 }}>
            <Button
              icon="lock"
              label={t('docOpen')}
              loading={opening.running}
              onPress={() => void open(document)}
            />
            <Button
              variant="secondary"
              icon="share-2"
              label={t('docShare')}
              onPress={() => {
                // Either value may be missing and then goes into the message as an empty string,
                // so the shared text does not read null or undefined.
                const { label, share_reference: reference } = document;
                void shareText(t('docShareMessage', { label: label ?? '', reference: reference ?? '' }));
              }}
            />
          </View>
          <Text type="meta" color={colors.neutral600}>
            {t('docWarning')}
          </Text>
        </>
      )}
    </DetailScreen>
  );
}

/**
 * A missing reference keeps its row and shows a dash, while a document without an expiry has no
 * such row at all.
 */
function DocumentCard({ document }: { document: DocumentRecord }) {
  const { t, td, date } = useTranslation();
  const { label, status, share_reference, issued_at, expires_at } = document;
  return (
    <Card feature>
      <TintedIcon icon="file-text" />
      <StatusChip label={td(statusKey(status), status)} tone="success" />
      <Text type="cardTitle">{label}</Text>
      <InfoRow label={t('docReference')} value={share_reference ?? '—'} />
      <InfoRow label={t('docIssued')} value={date(issued_at)} />
      {Boolean(expires_at) && <InfoRow label={t('docExpires')} value={date(expires_at)} />}
    </Card>
  );
}
