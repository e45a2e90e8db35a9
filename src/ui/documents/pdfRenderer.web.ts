import type * as phone from './pdfRenderer';

export const PDFJS_VERSION: typeof phone.PDFJS_VERSION = '3.11.174';

/** The browser build serves the renderer itself. */
export const PDFJS_BASE = `${location.origin}/pdfjs`;
