/** Where `pdf.min.js` and `pdf.worker.min.js` lie for phones whose build has no PDF view of its own. */
export const PDFJS_BASE =
  process.env.EXPO_PUBLIC_PDFJS_BASE || 'https://cdnjs.cloudflare.com/ajax/libs/pdf.js/3.11.174';

/** Whether the two files must be the very ones that are expected. */
export const PDFJS_CHECKED: boolean = true;
