import { router } from 'expo-router';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandArt } from '@/ui/art/BrandArt';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function NotFound() {
  const { t } = useTranslation();
  return (
    <Screen style={{ paddingTop: space.x10 }}>
      <BrandArt name="map_gold_network" width={140} opacity={0.9} />
      <Card feature>
        <Icon name="compass" size={32} color={colors.blue600} />
        <Text type="sectionTitle" role="heading" aria-level={1}>
          {t('nfTitle')}
        </Text>
        <Text color={colors.neutral700}>{t('nfBody')}</Text>
        <Button label={t('goHome')} icon="house" onPress={() => router.replace('/')} />
      </Card>
      <BrandArt name="tribal_wallpaper" width={320} opacity={0.35} />
    </Screen>
  );
}
