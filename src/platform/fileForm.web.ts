/*
 * Fetches the uri's content and sends it under the given name and type.
 */
import type { SentFile } from './fileForm';

export async function fileForm(field: string, { uri, name, type }: SentFile): Promise<FormData> {
  const form = new FormData();
  form.append(field, new File([await (await fetch(uri)).blob()], name, { type }));
  return form;
}
