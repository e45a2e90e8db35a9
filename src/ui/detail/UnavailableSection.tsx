import { useTranslation } from '@/i18n/useTranslation';
import { Card } from '../kit/Card';
import { Text } from '../Text';
import { colors } from '../theme';
import { DetailSection } from './DetailSection';

/** A longer title lists much of what is missing, and would stand out more than what is there. */
const LONGEST_TITLE = 36;

export function UnavailableSection({ title, message }: { title: string; message?: string }) {
  const { t } = useTranslation();
  const words = <Text color={colors.neutral600}>{message ?? t('dtNotAvailableYet')}</Text>;
  if (title.length <= LONGEST_TITLE) return <DetailSection title={title}>{words}</DetailSection>;
  return (
    <Card>
      <Text type="label" role="heading" aria-level={2}>
        {title}
      </Text>
      {words}
    </Card>
  );
}
