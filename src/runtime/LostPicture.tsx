import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import type { PickedFile } from '@/platform/pickers';
import { Banner } from '@/ui/brand/Banner';
import { useOpening } from './useOpening';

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
  const picture = useOpening((state) => state.picture);
  const isFocused = useIsFocused();

  const take = useEffectEvent((file: PickedFile) => {
    useOpening.setState({ picture: null });
    setFound(true);
    onFound(async () => file);
  });
  useEffect(() => {
    if (isFocused && picture?.screen === screen) take(picture.file);
  }, [isFocused, picture, screen]);

  return isFound && <Banner icon="camera" body={t('lostPicture', { name })} />;
}
