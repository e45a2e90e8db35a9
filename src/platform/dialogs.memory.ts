/*
 * Answers each dialog from `memoryPhone.user.confirms`, after a step that carries the title.
 */
import type * as phone from './dialogs';
import { memoryPhone } from './memoryPhone';

export const ask: typeof phone.ask = async (question) => {
  await memoryPhone.step('dialogs.ask', question.title);
  return memoryPhone.user.confirms;
};

export const choose: typeof phone.choose = async (title, ways) => {
  await memoryPhone.step('dialogs.choose', title);
  // Whoever confirms takes the last way: 'save' out of leave and save. Without any ways it is null
  // too.
  return memoryPhone.user.confirms ? ((Object.keys(ways).at(-1) as keyof typeof ways) ?? null) : null;
};

export const tell: typeof phone.tell = (message) => memoryPhone.step('dialogs.tell', message.title);
