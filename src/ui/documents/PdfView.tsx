/*
 * Draws a PDF in one of two ways and reports its page count or its failure through the same
 * callbacks. The native component is used when the build has it and the document lies in a file;
 * otherwise a web view runs an HTML page that carries the document as base64 and answers by
 * messages. The native library is imported here as a type only, so its code is loaded no earlier
 * than the lookup in `loadNativePdf`.
 */
import { useState } from 'react';
import { StyleSheet, TurboModuleRegistry, View } from 'react-native';
import type PdfPages from 'react-native-pdf';
import { WebView } from 'react-native-webview';
import { PUBLIC_SITE_URL } from '@/core/environment';
import { useTranslation } from '@/i18n/useTranslation';
import { Spinner } from '../kit/Spinner';
import { SpokenView } from '../kit/SpokenView';
import { Text } from '../Text';
import { colors, radius, space } from '../theme';
import { pageIndicator } from './documentNames';
import { readPageMessage } from './pageMessage';
import { viewerHtml } from './viewerHtml';

export interface PdfViewProps {
  base64: string;
  /** The document's file on the phone, where there is one. */
  uri: string | null;
  title: string;
  onPages: (count: number) => void;
  onFailure: () => void;
}

/**
 * Undefined means not looked up yet, null means looked up and not there; the two must stay apart,
 * or a build without the view would search again on each call.
 */
let nativePdf: typeof PdfPages | null | undefined;

/** The phone's own PDF view, when this build has it; looked up once in a run. */
export function loadNativePdf(): typeof PdfPages | null {
  if (nativePdf !== undefined) return nativePdf;
  try {
    // `get` answers null for a missing native module instead of throwing, so the library is
    // required only where the module it is checked against exists. A `require` that throws all the
    // same ends as null below.
    const canRead = TurboModuleRegistry.get('ReactNativeBlobUtil') !== null;
    nativePdf = canRead ? (require('react-native-pdf').default as typeof PdfPages) : null;
  } catch {
    nativePdf = null;
  }
  return nativePdf;
}

export function PdfView({ base64, uri, ...events }: PdfViewProps) {
  const Pages = loadNativePdf();
  // A document without a file goes to the web view even when the native one is there, because the
  // native one reads from an address.
  return Pages && uri ? (
    <NativePages Pages={Pages} uri={uri} {...events} />
  ) : (
    <WebPages base64={base64} {...events} />
  );
}

function NativePages({
  Pages,
  uri,
  onPages,
  onFailure,
}: Pick<PdfViewProps, 'onPages' | 'onFailure'> & { Pages: typeof PdfPages; uri: string }) {
  const { t } = useTranslation();
  // A total of 0 keeps the badge hidden until the pages are counted; a document of one page does
  // not show it either.
  const [{ page, total }, setPlace] = useState({ page: 1, total: 0 });

  return (
    <View style={styles.fill}>
      <Pages
        source={{ uri, cache: false }}
        style={styles.pages}
        fitPolicy={0}
        spacing={10}
        minScale={1}
        maxScale={5}
        enableAntialiasing
        trustAllCerts={false}
        renderActivityIndicator={() => <Spinner size="large" />}
        onLoadComplete={(count) => {
          setPlace({ page: 1, total: count });
          onPages(count);
        }}
        onPageChanged={(now, count) => {
          // The count comes along with each page change, so the badge and the parent are kept in
          // step here too.
          setPlace({ page: now, total: count });
          onPages(count);
        }}
        onError={onFailure}
      />
      {total > 1 && (
        <SpokenView
          pointerEvents="none"
          accessible
          aria-live="polite"
          aria-label={t('docViewerPageOf', { page, total })}
          style={styles.badge}
        >
          <Text type="caption" color={colors.white}>
            {pageIndicator(page, total)}
          </Text>
        </SpokenView>
      )}
    </View>
  );
}

/**
 * Serves both as the base address of the page and as the host that `staysHere` compares with, so
 * the page's own first load passes.
 */
const site = `${PUBLIC_SITE_URL}/`;

/** The page draws the document that it holds, and must not lead anywhere else. */
function staysHere(url: string): boolean {
  if (/^(about|data):/i.test(url)) return true;
  // `canParse` has to come first, since `new URL` throws on an address it cannot read. The whole
  // host is compared, so a name that merely begins like the site's is turned down.
  return URL.canParse(url) && new URL(url).host === new URL(site).host;
}

function WebPages({ base64, onPages, onFailure }: Pick<PdfViewProps, 'base64' | 'onPages' | 'onFailure'>) {
  // The whitelist lets every origin through so that `staysHere` decides: an address outside the
  // whitelist would be handed to the system to open instead of reaching that check.
  return (
    <WebView
      source={{ html: viewerHtml(base64), baseUrl: site }}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => staysHere(url)}
      javaScriptEnabled
      javaScriptCanOpenWindowsAutomatically={false}
      domStorageEnabled={false}
      allowFileAccess={false}
      allowFileAccessFromFileURLs={false}
      allowUniversalAccessFromFileURLs={false}
      onMessage={({ nativeEvent }) => readPageMessage(nativeEvent.data, { onPages, onFailure })}
      style={styles.pages}
    />
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  pages: { flex: 1, backgroundColor: colors.neutral50 },
  badge: {
    position: 'absolute',
    top: space.x3,
    alignSelf: 'center',
    paddingHorizontal: space.x3,
    paddingVertical: space.x1,
    borderRadius: radius.pill,
    backgroundColor: colors.navy950,
    opacity: 0.8,
  },
});
