import { File } from 'expo-file-system';

export interface SentFile {
  readonly uri: string;
  readonly name: string;
  readonly type: string;
}

/** A form that sends one file. The part reads like a blob, under the name that the file has for people. */
export async function fileForm(field: string, { uri, name, type }: SentFile): Promise<FormData> {
  const part = { name, type, bytes: () => new File(uri).bytes() };
  const form = new FormData();
  form.append(field, part as unknown as Blob);
  return form;
}
