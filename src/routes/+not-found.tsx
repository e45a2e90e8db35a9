/*
 * Tells the visitor that the address they followed has no screen and offers one way on, to the
 * start route. It uses replace, not push, so going back doesn't return to the unmatched address.
 */
import { router } from 'expo-router';
import { useTranslation } from '@/i18n/useTranslation';
import { MessageCard } from '@/runtime/MessageCard';
import { BrandArt } from '@/ui/art/BrandArt';
import { Button } from '@/ui/kit/Button';
import { Screen } from '@/ui/kit/Screen';
import { space } from '@/ui/theme';

export default function NotFound() {
  const { t } = useTranslation();
  return (
    <Screen style={{ paddingTop: space.x10 }}>
      <BrandArt name="map_gold_network" width={140} opacity={0.9} />
      <MessageCard icon="compass" title={t('nfTitle')} body={t('nfBody')}>
        <Button label={t('goHome')} icon="house" onPress={() => router.replace('/')} />
      </MessageCard>
      <BrandArt name="tribal_wallpaper" width={320} opacity={0.35} />
    </Screen>
  );
}
