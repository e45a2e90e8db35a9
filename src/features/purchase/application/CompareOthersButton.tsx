import { router } from 'expo-router';
import { useInsurance } from '@/core/purchase';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';

/** Back to the offers, while the app still has them. */
export function CompareOthersButton({ variant }: { variant?: 'secondary' }) {
  const { t } = useTranslation();
  const hasQuote = useInsurance((state) => state.quote !== null);
  if (!hasQuote) return null;
  return (
    <Button variant={variant} label={t('prCompareOthers')} onPress={() => router.replace('/quote/offers')} />
  );
}
