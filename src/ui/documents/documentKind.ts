export type DocumentKind = 'pdf' | 'image' | 'html' | 'unknown';

/** How a file of each kind begins, in base64. */
const PDF = 'JVBER';
const IMAGES = { iVBOR: 'image/png', '/9j/': 'image/jpeg', R0lGOD: 'image/gif', UklGR: 'image/webp' };

/** The content counts for more than the type that a server names: PDFs often come as a plain stream of bytes. */
export function detectKind(base64: string, mime = ''): DocumentKind {
  if (base64.startsWith(PDF)) return 'pdf';
  if (Object.keys(IMAGES).some((start) => base64.startsWith(start))) return 'image';
  const type = mime.toLowerCase();
  if (type.includes('pdf')) return 'pdf';
  if (type.startsWith('image/')) return 'image';
  return type.includes('html') ? 'html' : 'unknown';
}

export function imageMime(base64: string): string {
  return Object.entries(IMAGES).find(([start]) => base64.startsWith(start))?.[1] ?? 'image/jpeg';
}
