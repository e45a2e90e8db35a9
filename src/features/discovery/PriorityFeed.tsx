import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import type { PriorityItem } from './usePriorityItems';

const MOST_SHOWN = 4;

export function PriorityFeed({ items }: { items: readonly PriorityItem[] }) {
  const { t } = useTranslation();
  if (items.length === 0) return null;
  return (
    <HeadedSection icon="triangle-alert" title={t('prioTitle', { count: items.length })}>
      {items.slice(0, MOST_SHOWN).map(({ key, icon, tint, title, body, go }) => (
        <Banner key={key} icon={icon} tint={tint} title={title} body={body} onPress={go} />
      ))}
    </HeadedSection>
  );
}
