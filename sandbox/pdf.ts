/**
 * Writes a PDF by hand, as one string of numbered objects followed by the table of their offsets.
 * `pdf` cuts the lines into pages, `pageContent` draws each page, and the string becomes bytes
 * only at the end. Offsets and lengths are counted in letters, which works because each letter
 * becomes one byte.
 */
const LINES_ON_A_PAGE = 36;

/** Where the PDF's encoding, which is Latin-1 otherwise, keeps the letters that French needs besides. */
const BEYOND_LATIN: ReadonlyMap<string, number> = new Map([
  ['€', 0x80],
  ['…', 0x85],
  ['Œ', 0x8c],
  ['’', 0x92],
  ['–', 0x96],
  ['—', 0x97],
  ['œ', 0x9c],
  // The blank within French numbers.
  ['\u202F', 0xa0],
]);

const escaped = (text: string) => text.replace(/[\\()]/g, '\\$&');

/**
 * The first line stands at 745 and each next one 18 lower, so the 36th stands at 115, still on the
 * page of 842.
 */
function pageContent(title: string, lines: readonly string[]): string {
  const body = lines.map((line) => `(${escaped(line)}) Tj T*`).join('\n');
  return `BT /F1 20 Tf 50 780 Td (${escaped(title)}) Tj ET\nBT /F1 12 Tf 18 TL 50 745 Td\n${body}\nET`;
}

/** A plain PDF, for documents that the server would have issued. Letters beyond French are lost. */
export function pdf(title: string, lines: readonly string[]): Uint8Array<ArrayBuffer> {
  const pages: string[][] = [];
  // The test for 0 gives a document without lines one page with its title.
  for (let at = 0; at === 0 || at < lines.length; at += LINES_ON_A_PAGE) {
    pages.push(lines.slice(at, at + LINES_ON_A_PAGE));
  }
  // Objects 1 to 3 are catalog, page list and font; page 0 takes 4 and its content 5, page 1 takes
  // 6 and 7. The order of `objects` must match.
  const kids = pages.map((_, index) => `${4 + index * 2} 0 R`).join(' ');
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${kids}] /Count ${pages.length} >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding /WinAnsiEncoding >>',
    ...pages.flatMap((page, index) => {
      const content = pageContent(title, page);
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents ${5 + index * 2} 0 R /Resources << /Font << /F1 3 0 R >> >> >>`,
        `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
      ];
    }),
  ];

  let file = '%PDF-1.4\n';
  const offsets = objects.map((object, index) => {
    const offset = file.length;
    file += `${index + 1} 0 obj\n${object}\nendobj\n`;
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  const table = file.length;
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${offsets.join('')}`;
  file += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF`;
  return Uint8Array.from(file, (letter) => BEYOND_LATIN.get(letter) ?? letter.charCodeAt(0));
}
