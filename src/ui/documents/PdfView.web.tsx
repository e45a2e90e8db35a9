/*
 * Draws the PDF in a sandboxed frame, whose page gets the document as base64 and posts its page
 * count or failure to this window.
 */
import { useEffect, useRef } from 'react';
import type { PdfViewProps } from './PdfView';
import { readPageMessage } from './pageMessage';
import { viewerHtml } from './viewerHtml';

/** In a frame without an origin, so that nothing in a document reaches the app's session. */
export function PdfView({ base64, title, onPages, onFailure }: PdfViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);

  // Without a dependency list the listener is replaced after each render, so it calls the latest
  // callbacks.
  useEffect(() => {
    const listen = ({ source, data }: MessageEvent) => {
      // Other windows can post here too; only this frame's messages count.
      if (source === frame.current?.contentWindow) readPageMessage(data, { onPages, onFailure });
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  });

  return (
    <iframe
      ref={frame}
      title={title}
      sandbox="allow-scripts"
      srcDoc={viewerHtml(base64)}
      style={{ flex: 1, width: '100%', border: 0 }}
    />
  );
}
