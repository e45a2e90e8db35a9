import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '../Text';
import { colors } from '../theme';
import { DetailSection } from './DetailSection';

export function UnavailableSection({ title, message }: { title: string; message?: string }) {
  const { t } = useTranslation();
  return (
    <DetailSection title={title}>
      <Text color={colors.neutral600}>{message ?? t('dtNotAvailableYet')}</Text>
    </DetailSection>
  );
}
