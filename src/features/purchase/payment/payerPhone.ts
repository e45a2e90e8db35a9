/** A Cameroonian mobile number, as the operators' payments take it. */
export const isPayerPhone = (phone: string): boolean => /^\+237[26]\d{8}$/.test(phone);
