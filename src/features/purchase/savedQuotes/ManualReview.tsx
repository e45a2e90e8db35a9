import { router } from 'expo-router';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';

/** A person at the insurer still has to price the quote; leads to where the wait can be followed. */
export function ManualReview({ quoteId }: { quoteId: string }) {
  const { t } = useTranslation();
  return (
    <Banner
      icon="clipboard-check"
      tint="gold"
      title={t('qwManualTitle')}
      body={t('qwManualBody')}
      onPress={() => router.push({ pathname: '/quote/referral', params: { quoteId } })}
    />
  );
}
