/**
 * Reads an amount as people type it, "12 500 FCFA", "1.234,56" or "1,234.56", in hundredths of a franc.
 * Null when it is no amount.
 */
export function parseAmountMinor(typed: unknown): number | null {
  const text = String(typed ?? '')
    .replace(/\s/g, '')
    .replace(/fcfa|xaf/gi, '');
  if (!/^[\d.,]+$/.test(text)) return null;
  const number = Number(withDecimalPoint(text));
  const minor = Math.round(number * 100);
  return Number.isFinite(minor) ? minor : null;
}

function withDecimalPoint(text: string): string {
  const comma = text.lastIndexOf(',');
  const point = text.lastIndexOf('.');
  if (comma >= 0 && point >= 0) {
    const [decimal, thousands] = comma > point ? [',', '.'] : ['.', ','];
    return text.replaceAll(thousands, '').replace(decimal, '.');
  }
  // One separator alone marks thousands, unless one or two digits follow it.
  return /^\d*[.,]\d{1,2}$/.test(text) ? text.replace(',', '.') : text.replace(/[.,]/g, '');
}
