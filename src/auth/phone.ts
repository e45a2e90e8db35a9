/**
 * The number as it is sent, from what was typed or pasted: copied from the contacts it carries marks that nobody sees,
 * and a whole one may stand behind the "+237" of an open field. What cannot be one stays as it is, and is refused.
 */
export function normalizeCameroonPhone(typed: string): string {
  return typed
    .replace(/[\s\p{Cf}]/gu, '')
    .replace(/^\+?237\+?(?=237[26]\d{8}$)/, '+')
    .replace(/^(237)?6/, '+2376');
}

export const isCameroonMobile = (phone: string) => /^\+2376\d{8}$/.test(phone);
