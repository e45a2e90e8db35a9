/*
 * Loads one document and shows it as a zoomable image or as PDF pages, with its facts in the
 * header and the save and share buttons in the footer. The loaded data decides what is drawn,
 * while the PDF view reports back through `pages` and `failed`. A document that cannot be drawn
 * gives way to the error state, but keeps its footer, since that depends on the data alone.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatBytes } from '@/core/domain/claimRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { openLink } from '@/platform/links';
import { AppHeader } from '../brand/AppHeader';
import { ErrorState } from '../data/ErrorState';
import { LoadingState } from '../data/LoadingState';
import { useLoad } from '../data/useLoad';
import { Button } from '../kit/Button';
import { Screen } from '../kit/Screen';
import { Text } from '../Text';
import { colors, space } from '../theme';
import { DocumentActions } from './DocumentActions';
import { imageMime } from './documentKind';
import { safeFileName } from './documentNames';
import type { ViewerSource } from './documentSource';
import { loadDocument, type ViewedDocument } from './loadDocument';
import { PdfView } from './PdfView';
import { ZoomableImage } from './ZoomableImage';

interface Props {
  /** Null when the link names nothing that may be shown. */
  source: ViewerSource | null;
  title?: string;
  fileName?: string;
}

function fileOf({ kind, base64 }: ViewedDocument, pdfName: string): { name: string; mimeType: string } {
  // The name arrives ending in ".pdf", so an image has to swap the ending: "Receipt.pdf" that
  // holds a PNG becomes "Receipt.png".
  if (kind !== 'image') return { name: pdfName, mimeType: 'application/pdf' };
  const mimeType = imageMime(base64);
  return { name: pdfName.replace(/\.pdf$/i, mimeType === 'image/png' ? '.png' : '.jpg'), mimeType };
}

export function DocumentViewer({ source, title: givenTitle, fileName }: Props) {
  const { t, language } = useTranslation();
  const { data, loading, error, reload } = useLoad(async () => {
    // Thrown inside the loader, so that a link without a source ends in the same error state as a
    // failed download.
    if (!source) throw new Error('DOCUMENT_LINK_INVALID');
    return loadDocument(source);
  });
  // Stays 0 until the PDF view has counted, which also tells a failure before the first page from
  // a later one.
  const [pages, setPages] = useState(0);
  const [failed, setFailed] = useState(false);

  /** A document that came, but is none that can be drawn here. */
  const isUnreadable = data && (data.kind === 'html' || data.kind === 'unknown' || (failed && pages === 0));
  // With 3 pages counted, a failure leaves the document up with a notice below it; with 0 pages
  // the error state takes its place.
  const isShown = data && !isUnreadable;
  const tryAgain = async () => {
    // The failure is cleared after the reload: cleared before, it would bring the PDF view back
    // with the old data while the new is on its way.
    await reload();
    setFailed(false);
  };

  // An empty title falls back too, which `??` would let through.
  const title = givenTitle || t('docViewerTitle');
  const file = data && fileOf(data, safeFileName(fileName || givenTitle));
  // What is not known yet is falsy and is filtered out before joining, so no stray separators
  // appear in the subtitle.
  const facts = [
    pages > 0 && t('docViewerPages', { count: pages }),
    data && formatBytes(data.size, language),
    data?.offline && t('docViewerOffline'),
  ];

  return (
    <Screen
      scroll={false}
      footer={data && file && <DocumentActions base64={data.base64} title={title} {...file} />}
    >
      <AppHeader back title={title} subtitle={facts.filter(Boolean).join(' · ')} />
      {!isShown && loading && <LoadingState label={t('docViewerLoading')} />}
      {!isShown && !loading && (
        <>
          <ErrorState error={error} message={problem()} onRetry={tryAgain} />
          {!data && source?.kind === 'url' && (
            <Button
              variant="secondary"
              icon="external-link"
              label={t('docViewerOpenExternal')}
              onPress={() => void openLink(source.url)}
            />
          )}
        </>
      )}
      {isShown && file && (
        <View style={styles.document}>
          {data.kind === 'image' && (
            <ZoomableImage
              uri={data.uri ?? `data:${file.mimeType};base64,${data.base64}`}
              accessibilityLabel={title}
            />
          )}
          {data.kind === 'pdf' && (
            <PdfView
              base64={data.base64}
              uri={data.uri}
              title={title}
              onPages={setPages}
              onFailure={() => setFailed(true)}
            />
          )}
          {failed && (
            <Text type="meta" role="alert" color={colors.dangerText} style={styles.failure}>
              {t('docViewerRenderFailed')}
            </Text>
          )}
        </View>
      )}
    </Screen>
  );

  function problem() {
    // Data that came and still led here could not be drawn. Without data, undefined leaves the
    // wording to the error state, except where there was no source to load from.
    if (data) return t('docViewerRenderFailed');
    return source ? undefined : t('docViewerBadLink');
  }
}

const styles = StyleSheet.create({
  document: { flex: 1, gap: space.x2, paddingBottom: space.x2 },
  failure: { textAlign: 'center' },
});
