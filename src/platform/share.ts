import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { Share } from 'react-native';

export interface SharedFile {
  uri: string;
  name: string;
  mimeType: string;
  title: string;
}

/** Opens the share sheet. False when it could not open or the user closed it. */
export async function shareText(message: string, link?: string): Promise<boolean> {
  try {
    const answer = await Share.share({ message: link ? `${message}\n${link}` : message });
    return answer.action === Share.sharedAction;
  } catch {
    return false;
  }
}

/** False when this phone can't share; a failure to share is thrown. */
export async function shareFile({ uri, mimeType, title }: SharedFile): Promise<boolean> {
  if (!(await isAvailableAsync())) return false;
  await shareAsync(uri, { mimeType, dialogTitle: title });
  return true;
}
