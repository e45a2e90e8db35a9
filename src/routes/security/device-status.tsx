/*
 * Shows the build stamp in a card, below a header that has a back control and the translated
 * `devThis` title.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { BuildStamp } from '@/runtime/BuildStamp';
import { AppHeader } from '@/ui/brand/AppHeader';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';

export default function DeviceStatus() {
  const { t } = useTranslation();
  return (
    <Screen>
      <AppHeader back title={t('devThis')} />
      <Card>
        <BuildStamp />
      </Card>
    </Screen>
  );
}
