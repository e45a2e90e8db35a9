import type * as phone from './dialogs';
import { memoryPhone } from './memoryPhone';

export const ask: typeof phone.ask = async (question) => {
  await memoryPhone.step('dialogs.ask', question.title);
  return memoryPhone.user.confirms;
};

export const tell: typeof phone.tell = (message) => memoryPhone.step('dialogs.tell', message.title);
