import { router } from 'expo-router';
import { type ViewerSource, viewerParams } from './documentSource';

/** Shows a document in the app's own viewer. */
export function openDocument(source: ViewerSource, title: string, fileName?: string): void {
  const params = Object.entries(viewerParams(source, title, fileName));
  router.push({
    pathname: '/documents/view',
    // The router decodes parameters once too often, which would break the signature of a signed link.
    params: Object.fromEntries(params.map(([name, value]) => [name, value.replaceAll('%', '%25')])),
  });
}

export function openDocumentUrl(url: string, title: string, fileName?: string): void {
  openDocument({ kind: 'url', url }, title, fileName);
}
