/** The number as it is sent, from what was typed. What cannot be one stays as it is, and is refused. */
export function normalizeCameroonPhone(typed: string): string {
  return typed.replace(/\s/g, '').replace(/^(237)?6/, '+2376');
}

export const isCameroonMobile = (phone: string) => /^\+2376\d{8}$/.test(phone);
