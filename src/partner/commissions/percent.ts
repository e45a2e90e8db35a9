import { withDecimals } from '@/i18n/format';

/** A rate in basis points, with both decimals: "12.50 %". */
export const percent = (basisPoints: number, language: string): string =>
  `${withDecimals(basisPoints / 100, 2, language)} %`;
