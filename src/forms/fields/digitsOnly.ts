/** What stays of a number while it is typed. */
export const digitsOnly = (text: string): string => text.replace(/[^0-9.]/g, '');
