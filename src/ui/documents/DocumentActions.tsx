/*
 * Draws the two buttons under a document: one hands its bytes to the system's file picker, the
 * other writes them to a file and offers that file to another app. Both go through `run`, which
 * holds the shared state: the action under way, and the copy key of the notice above the buttons.
 * An action resolves to such a key, or to null when there is nothing to say.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { documentFolder, SHARED_DOCUMENTS } from '@/core/viewedDocuments';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { files } from '@/platform/files';
import { pickers } from '@/platform/pickers';
import { shareFile } from '@/platform/share';
import { CtaBar } from '../brand/CtaBar';
import { useFontScale } from '../fontScale';
import { Button } from '../kit/Button';
import { Text } from '../Text';
import { colors, space } from '../theme';

interface Props {
  base64: string;
  name: string;
  mimeType: string;
  title: string;
}

/** Saves the document where the person chooses, or hands it to another app. */
export function DocumentActions({ base64, name, mimeType, title }: Props) {
  const { t } = useTranslation();
  // The basis grows with the font: at a scale of 2 a button asks for 260, and the row wraps when
  // two no longer fit.
  const button = { flexGrow: 1, flexBasis: 130 * useFontScale() };
  const [running, setRunning] = useState<'save' | 'share' | null>(null);
  const [notice, setNotice] = useState<CopyKey | null>(null);

  /** `action` gives the notice of its outcome. */
  const run = async (kind: 'save' | 'share', action: () => Promise<CopyKey | null>) => {
    setRunning(kind);
    // A notice of the attempt before must not stand beside a running action.
    setNotice(null);
    // A rejection becomes a notice as well, so the line below is still reached and the buttons
    // come free again.
    setNotice(await action().catch(() => 'docViewerSaveFailed' as const));
    setRunning(null);
  };

  const save = async () => ((await pickers.saveFile({ name, mimeType, base64 })) ? 'docViewerSaved' : null);

  const share = async () => {
    const folder = documentFolder();
    const path = `${SHARED_DOCUMENTS}/${name}`;
    // Sharing passes on a file's address, not its bytes, so the file has to be written first.
    await files.writeBase64(folder, path, base64);
    const shared = await shareFile({ uri: files.uri(folder, path), name, mimeType, title });
    return shared ? null : 'docViewerShareUnavailable';
  };

  return (
    <CtaBar>
      {notice && (
        <Text
          type="meta"
          role="alert"
          color={notice === 'docViewerSaved' ? colors.successText : colors.dangerText}
          style={styles.notice}
        >
          {t(notice, { name })}
        </Text>
      )}
      <View style={styles.buttons}>
        <Button
          label={t('docViewerSave')}
          icon="download"
          loading={running === 'save'}
          disabled={running === 'share'}
          onPress={() => void run('save', save)}
          style={button}
        />
        <Button
          variant="secondary"
          label={t('docViewerShare')}
          icon="share-2"
          loading={running === 'share'}
          disabled={running === 'save'}
          onPress={() => void run('share', share)}
          style={button}
        />
      </View>
    </CtaBar>
  );
}

const styles = StyleSheet.create({
  notice: { textAlign: 'center' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x3 },
});
