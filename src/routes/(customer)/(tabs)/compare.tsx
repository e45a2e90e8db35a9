/*
 * Offers a starting point for comparing insurance: buttons lead to the choice of a product, to the
 * quotes and to the applications, and a second card carries a note on ranking. It loads nothing
 * and keeps no state.
 */
import { router } from 'expo-router';
import { useTranslation } from '@/i18n/useTranslation';
import { AppHeader } from '@/ui/brand/AppHeader';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

/**
 * The tab layout gives this route a null href, so it has no button in the bar and is reached
 * through navigation instead.
 */
export default function Compare() {
  const { t } = useTranslation();
  return (
    <Screen>
      <AppHeader title={t('cmpTitle')} subtitle={t('cmpSubtitle')} />
      <Card feature>
        <TintedIcon icon="scale" size={52} />
        <Text type="sectionTitle" role="heading" aria-level={2}>
          {t('cmpStartTitle')}
        </Text>
        <Text color={colors.neutral700}>{t('cmpStartBody')}</Text>
        <Button label={t('cmpStart')} onPress={() => router.push('/quote/product')} />
        <Button variant="secondary" label={t('quotesTitle')} onPress={() => router.push('/quotes')} />
        <Button variant="tertiary" label={t('myApplications')} onPress={() => router.push('/proposals')} />
      </Card>
      <Card>
        <Text type="cardTitle" role="heading" aria-level={2}>
          {t('cmpNoRanking')}
        </Text>
        <Text color={colors.neutral700}>{t('cmpNoRankingBody')}</Text>
      </Card>
    </Screen>
  );
}
