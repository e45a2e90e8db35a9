/*
 * Draws a record's past as a titled section, each entry with its moment above its text; without
 * entries there is no title either.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '../Text';
import { colors } from '../theme';
import { DetailSection } from './DetailSection';

export interface DetailHistoryItem {
  /**
   * Serves as the React key, so it must differ within one list.
   */
  key: string;
  when?: string | null;
  text: string;
  /** Who did it. */
  by?: string | null;
}

/**
 * A missing `by` leaves no dangling dot behind the text.
 */
export function DetailHistory({ title, items }: { title: string; items: readonly DetailHistoryItem[] }) {
  const { date } = useTranslation();
  if (items.length === 0) return null;
  return (
    <DetailSection title={title}>
      {items.map(({ key, when, text, by }) => (
        <View key={key}>
          <Text type="meta" color={colors.neutral600}>
            {date(when, true)}
          </Text>
          <Text>{[text, by].filter(Boolean).join(' · ')}</Text>
        </View>
      ))}
    </DetailSection>
  );
}
