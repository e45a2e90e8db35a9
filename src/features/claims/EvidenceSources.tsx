/*
 * Offers tiles for the ways to add a file. A press first asks for the camera if the source needs
 * it, then hands the source's `pick` function to the parent through `onPick`. Picking begins only
 * when the parent calls that function, so its result and its errors, such as the one for a long
 * film, arrive there. A refused camera shows a notice and `onPick` is not called.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SpokenError } from '@/core/apiError';
import type { CopyKey } from '@/i18n/en';
import { translateNow } from '@/i18n/translate';
import { useTranslation } from '@/i18n/useTranslation';
import { cameraPermission } from '@/platform/cameraPermission';
import { files } from '@/platform/files';
import { type PickedFile, pickers } from '@/platform/pickers';
import { ActionTile } from '@/ui/brand/ActionTile';
import type { IconName } from '@/ui/kit/iconPaths';
import { Notice } from '@/ui/kit/Notice';
import { useColumns } from '@/ui/useColumns';

export const MOST_SECONDS = 60;
export const DOCUMENT_TYPES = ['application/pdf', 'image/jpeg', 'image/png'];

const MEDIA = { quality: 0.8, maxSeconds: MOST_SECONDS };

/** A film from the gallery can be shortened there. One that was just made exists only here, and goes as it is. */
async function fromLibrary(): Promise<PickedFile | null> {
  // `null` is passed on, and a file without a length counts as 0 seconds. With the limit of 60, a
  // film of 61 seconds still goes through and one of 61.5 is turned down.
  const file = await pickers.photoOrVideoFromLibrary(MEDIA);
  // Cameras stop a moment late.
  if (!file || (file.seconds ?? 0) <= MOST_SECONDS + 1) return file;
  // Comes before the error because the caller then receives only the error, and no `uri` with
  // which to discard the file.
  await files.discard(file.uri);
  throw new SpokenError(translateNow('evidenceTooLong', { seconds: MOST_SECONDS }));
}

interface Source {
  readonly icon: IconName;
  readonly label: CopyKey;
  /**
   * Left out means that `pick` is handed on without asking for permission.
   */
  readonly withCamera?: boolean;
  readonly pick: () => Promise<PickedFile | null>;
}

const SOURCES: readonly Source[] = [
  { icon: 'camera', label: 'evidenceTakePhoto', withCamera: true, pick: () => pickers.takePhoto(MEDIA) },
  { icon: 'video', label: 'evidenceRecordVideo', withCamera: true, pick: () => pickers.recordVideo(MEDIA) },
  { icon: 'images', label: 'evidenceFromLibrary', pick: fromLibrary },
  { icon: 'file-text', label: 'evidenceChooseDocument', pick: () => pickers.document(DOCUMENT_TYPES) },
];

interface Props {
  disabled: boolean;
  onPick: (pick: Source['pick']) => unknown;
}

/** Where a photo, a video or a document can come from. */
export function EvidenceSources({ disabled, onPick }: Props) {
  const { t } = useTranslation();
  const { row, item } = useColumns({ max: 2 });
  const [refused, setRefused] = useState(false);

  const open = async ({ withCamera, pick }: Source) => {
    const isAllowed = !withCamera || (await cameraPermission.ask()).granted;
    // Set on each press that gets an answer, so an earlier notice goes away as soon as a source is
    // allowed, even one that needs no camera.
    setRefused(!isAllowed);
    if (isAllowed) onPick(pick);
  };

  return (
    <>
      <View style={row}>
        {SOURCES.map((source) => (
          <View key={source.label} style={item}>
            <ActionTile
              icon={source.icon}
              label={t(source.label)}
              disabled={disabled}
              onPress={() => void open(source)}
            />
          </View>
        ))}
      </View>
      {refused && <Notice tone="error" text={t('cameraPermissionNeeded')} />}
    </>
  );
}
