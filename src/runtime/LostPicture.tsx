import { useEffect, useRef, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import type { PickedFile } from '@/platform/pickers';
import { Banner } from '@/ui/brand/Banner';
import { takeLostPicture } from './findLostPicture';

interface Props {
  /** The address under which the picture was asked for. */
  screen: string;
  /** What it belongs to, in words. */
  name: string;
  onFound: (pick: () => Promise<PickedFile>) => unknown;
}

/** Goes on with a picture that was taken for this screen when the phone closed the app, and says so. */
export function LostPicture({ screen, name, onFound }: Props) {
  const { t } = useTranslation();
  const [isFound, setFound] = useState(false);
  const first = useRef({ screen, onFound });

  useEffect(() => {
    const file = takeLostPicture(first.current.screen);
    if (!file) return;
    setFound(true);
    first.current.onFound(async () => file);
  }, []);

  return isFound && <Banner icon="camera" body={t('lostPicture', { name })} />;
}
