import { type CopyValues, copyText } from '@/i18n/copyText';
import type { CopyKey } from '@/i18n/en';

type Message = CopyKey extends infer Key ? (Key extends `fieldError_${infer Name}` ? Name : never) : never;

/** What a form says about a value that it does not accept. */
export const fieldMessage = (language: string, name: Message, values: CopyValues = {}): string =>
  copyText(language, `fieldError_${name}`, values);
