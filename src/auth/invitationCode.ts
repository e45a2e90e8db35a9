const CODE = /^\S{64}$/;
const CODE_IN_MESSAGE = /(?<![\w-])[\w-]{64}(?=https?:|[^\w-]|$)/;

/** The code of an invitation, also out of the message or the link that brought it; empty without one. */
export function invitationCode(pasted: string): string {
  const text = pasted.replace(/\p{Cf}/gu, '').trim();
  return CODE.test(text) ? text : (CODE_IN_MESSAGE.exec(text)?.[0] ?? '');
}
