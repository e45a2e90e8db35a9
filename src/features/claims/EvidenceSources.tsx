import { useState } from 'react';
import { View } from 'react-native';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { cameraPermission } from '@/platform/cameraPermission';
import { type PickedFile, pickers } from '@/platform/pickers';
import { ActionTile } from '@/ui/brand/ActionTile';
import type { IconName } from '@/ui/kit/iconPaths';
import { Notice } from '@/ui/kit/Notice';
import { useColumns } from '@/ui/useColumns';

export const MOST_SECONDS = 60;
export const DOCUMENT_TYPES = ['application/pdf', 'image/jpeg', 'image/png'];

const MEDIA = { quality: 0.8, maxSeconds: MOST_SECONDS };

interface Source {
  readonly icon: IconName;
  readonly label: CopyKey;
  readonly withCamera?: boolean;
  readonly pick: () => Promise<PickedFile | null>;
}

const SOURCES: readonly Source[] = [
  { icon: 'camera', label: 'evidenceTakePhoto', withCamera: true, pick: () => pickers.takePhoto(MEDIA) },
  { icon: 'video', label: 'evidenceRecordVideo', withCamera: true, pick: () => pickers.recordVideo(MEDIA) },
  { icon: 'images', label: 'evidenceFromLibrary', pick: () => pickers.photoOrVideoFromLibrary(MEDIA) },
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
