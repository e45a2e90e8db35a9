/*
 * Shows the first few urgent items as banners under one heading, with a retry on top when payments
 * could not be loaded. It keeps the order it is given, so the caller must put the most pressing
 * first.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import { InlineFailure } from '@/ui/data/InlineFailure';
import type { Home } from './useHome';
import type { PriorityItem } from './usePriorityItems';

const MOST_SHOWN = 4;

interface Props extends Pick<Home, 'isWhole'> {
  items: readonly PriorityItem[];
  /** No card below tells about them: lost, they are missed here. */
  payments: Pick<Home['payments'], 'data' | 'error' | 'reload'>;
}

export function PriorityFeed({ items, isWhole, payments: { data, error, reload } }: Props) {
  const { t } = useTranslation();
  // An error alone isn't enough: while earlier data is still held, a failed reload stays silent
  // here.
  const isLost = !data && Boolean(error);
  if (items.length === 0 && !isLost) return null;
  return (
    <HeadedSection
      icon="triangle-alert"
      title={isWhole ? t('prioTitle', { count: items.length }) : t('prioTitleSome')}
    >
      {isLost && <InlineFailure error={error} onRetry={reload} />}
      {items.slice(0, MOST_SHOWN).map(({ key, icon, tint, title, body, go }) => (
        <Banner key={key} icon={icon} tint={tint} title={title} body={body} onPress={go} />
      ))}
    </HeadedSection>
  );
}
