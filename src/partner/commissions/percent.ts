/** A rate in basis points, with both decimals: "12.50 %". */
export const percent = (basisPoints: number): string => `${(basisPoints / 100).toFixed(2)} %`;
