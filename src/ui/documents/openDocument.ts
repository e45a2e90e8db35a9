/*
 * Turns a document source, or a bare address wrapped as a source of kind url, into route
 * parameters and pushes the viewer's route.
 */
import { router } from 'expo-router';
import { queryText } from '@/core/links';
import { type ViewerSource, viewerParams } from './documentSource';

/** Shows a document in the app's own viewer. */
export function openDocument(source: ViewerSource, title: string, fileName?: string): void {
  const params = Object.entries(viewerParams(source, title, fileName));
  // Every value passes through queryText, so that percent signs in links and titles survive the
  // route.
  router.push({
    pathname: '/documents/view',
    params: Object.fromEntries(params.map(([name, value]) => [name, queryText(value)])),
  });
}

export function openDocumentUrl(url: string, title: string, fileName?: string): void {
  openDocument({ kind: 'url', url }, title, fileName);
}
