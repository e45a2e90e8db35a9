import { useLocalSearchParams } from 'expo-router';
import { QuoteWorkflowPanel } from '@/features/purchase/savedQuotes/QuoteWorkflowPanel';
import { useTranslation } from '@/i18n/useTranslation';
import { AppHeader } from '@/ui/brand/AppHeader';
import { Screen } from '@/ui/kit/Screen';

/** A client's quote, as agents and brokers see it. Lists say in the address for whom and for what it is. */
export function PartnerQuoteScreen() {
  const { id, title } = useLocalSearchParams<{ id: string; title?: string }>();
  const { t } = useTranslation();
  return (
    <Screen>
      <AppHeader back title={t('pqTitle')} subtitle={title} />
      <QuoteWorkflowPanel key={id} quoteId={id} />
    </Screen>
  );
}
