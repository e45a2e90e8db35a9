/*
 * Builds the HTML in which pdf.js draws a base64 PDF. The page gets two variables, WORKER and
 * DOCUMENT, and a script that reads them: it decodes the document, starts the worker and draws the
 * pages strictly one after another, so the bar can grow with each. It talks to the app through
 * posted messages: the number of pages before the first is drawn, or an error, upon which the
 * loading text and the bar are removed.
 */
import { translateNow } from '@/i18n/translate';
import { colors } from '../theme';
import { PDFJS_BASE, PDFJS_CHECKED } from './pdfRenderer';

/** Of pdf.js 3.11.174. The scripts read people's policies: whatever the server sends, no others run there. */
export const PDFJS_HASHES = {
  'pdf.min.js':
    'sha512-q+4liFwdPC/bNdhUpZx6aXDx/h77yEQtn4I1slHydcbZK34nLaR3cAeYSJshoxIOq3mjEf7xJE8YWIUHMn+oCQ==',
  'pdf.worker.min.js':
    'sha512-BbrZ76UNZq5BhH7LL7pn9A4TKQpQeNCHOo65/akfelcIBbcVvYWOFQKPXIrykE3qZxYjmDX573oa4Ywsc7rpTw==',
};

/** Runs inside the page, so it uses nothing from outside itself. */
const SCRIPT = `
(function () {
  var post = function (message) {
    try {
      var text = JSON.stringify(message);
      if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
      else window.parent.postMessage(text, '*');
    } catch (ignored) {}
  };
  var pages = document.getElementById('pages');
  var bar = document.getElementById('bar');
  var status = document.getElementById('status');
  var fail = function (error) {
    status.remove();
    bar.remove();
    post({ type: 'error', message: (error && error.message) || String(error) });
  };

  var drawPage = function (pdf, number, width, ratio) {
    return pdf.getPage(number).then(function (page) {
      var fitted = width / page.getViewport({ scale: 1 }).width;
      var viewport = page.getViewport({ scale: fitted * ratio });
      var canvas = document.createElement('canvas');
      canvas.width = viewport.width;
      canvas.height = viewport.height;
      pages.appendChild(canvas);
      return page.render({ canvasContext: canvas.getContext('2d'), viewport: viewport }).promise;
    }).then(function () {
      bar.style.width = Math.round((number / pdf.numPages) * 100) + '%';
      if (number < pdf.numPages) return drawPage(pdf, number + 1, width, ratio);
    });
  };

  // A worker has no integrity attribute: it is fetched with its hash, and started from what came.
  var findWorker = function () {
    if (!WORKER.integrity) return Promise.resolve(WORKER.src);
    return fetch(WORKER.src, { integrity: WORKER.integrity }).then(function (answer) {
      return answer.blob();
    }).then(function (script) {
      return URL.createObjectURL(script);
    });
  };

  try {
    var renderer = window.pdfjsLib;
    var binary = atob(DOCUMENT);
    var bytes = new Uint8Array(binary.length);
    for (var at = 0; at < binary.length; at += 1) bytes[at] = binary.charCodeAt(at);
    findWorker().then(function (worker) {
      renderer.GlobalWorkerOptions.workerSrc = worker;
      // Documents come from links and QR codes, and a crafted one could otherwise run scripts here.
      return renderer.getDocument({ data: bytes, isEvalSupported: false }).promise;
    }).then(function (pdf) {
      var width = Math.min(pages.clientWidth - 16, 900);
      var ratio = Math.min(window.devicePixelRatio || 1, 3);
      post({ type: 'pages', count: pdf.numPages });
      return drawPage(pdf, 1, width, ratio);
    }).then(function () {
      status.remove();
      setTimeout(function () { bar.remove(); }, 300);
    }).catch(fail);
  } catch (error) {
    fail(error);
  }
})();
`;

/**
 * Serves both scripts: pdf.min.js as a script tag, the worker as the WORKER variable. With a hash,
 * the browser refuses a file whose content differs from it.
 */
const source = (file: keyof typeof PDFJS_HASHES) => ({
  src: `${PDFJS_BASE}/${file}`,
  integrity: PDFJS_CHECKED ? PDFJS_HASHES[file] : '',
});

/** A whole page that draws the PDF it holds, for a web view or a frame. */
export function viewerHtml(base64: string): string {
  // JSON.stringify turns both values into JavaScript literals, quotes included. They must stand
  // before SCRIPT, which is a function that calls itself at once: placed after it, both variables
  // would still be undefined when it runs.
  const script = `var WORKER = ${JSON.stringify(source('pdf.worker.min.js'))}; var DOCUMENT = ${JSON.stringify(base64)}; ${SCRIPT}`;
  // The crossorigin attribute goes with the hash, because a browser can check a script of another
  // origin only when it is fetched with CORS.
  const { src, integrity } = source('pdf.min.js');
  // The order in the body counts. The three elements come first because the script looks them up
  // at once, and pdf.js precedes the script that reads window.pdfjsLib. If pdf.js did not load,
  // using it throws inside the promise chain and an error is still posted. The widths belong
  // together: 916 is the widest page of 900 plus the 16 that both the canvas rule and the script
  // take off. On a screen 390 wide with a ratio of 3, a page is 374 wide and its canvas 1122
  // pixels.
  return `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, minimum-scale=1, maximum-scale=4, user-scalable=yes">
<style>
  body { margin: 0; background: ${colors.neutral50}; font-family: sans-serif; }
  #bar { position: fixed; top: 0; left: 0; z-index: 1; width: 0; height: 3px; background: ${colors.blue600}; transition: width 0.2s; }
  #status { padding: 24px; text-align: center; color: ${colors.neutral600}; }
  #pages { display: flex; flex-direction: column; align-items: center; gap: 10px; max-width: 916px; margin: 0 auto; padding: 8px 0; }
  canvas { display: block; width: calc(100% - 16px); max-width: 900px; background: ${colors.white}; box-shadow: 0 1px 4px ${colors.navy950}2e; }
</style>
</head>
<body>
<div id="bar"></div>
<div id="status">${translateNow('loading')}</div>
<div id="pages"></div>
<script src="${src}"${integrity && ` integrity="${integrity}" crossorigin="anonymous"`}></script>
<script>${script}</script>
</body>
</html>`;
}
