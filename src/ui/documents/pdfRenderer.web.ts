import type * as phone from './pdfRenderer';

/** The browser build serves the renderer itself. */
export const PDFJS_BASE: typeof phone.PDFJS_BASE = `${location.origin}/pdfjs`;

/** Expo's development server turns away the request that a check needs, since the frame has no origin. */
export const PDFJS_CHECKED: typeof phone.PDFJS_CHECKED = !__DEV__;
