/*
 * Puts the document scanner on a screen of its own, with a button for typing the reference
 * instead. That button replaces this screen, so going back from the form does not return to the
 * scanner.
 */
import { router } from 'expo-router';
import { VerificationScanner } from '@/features/policies/VerificationScanner';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { Button } from '@/ui/kit/Button';
import { Screen } from '@/ui/kit/Screen';

export default function VerifyScan() {
  const { t } = useTranslation();
  return (
    <Screen>
      <BrandHeader title={t('vfScanTitle')} subtitle={t('vfSubtitle')} right={null} />
      <VerificationScanner />
      <Button
        variant="secondary"
        icon="keyboard"
        label={t('vfEnterManually')}
        onPress={() => router.replace('/verify')}
      />
    </Screen>
  );
}
