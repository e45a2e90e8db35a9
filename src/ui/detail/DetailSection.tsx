/*
 * Shows labelled values in a card under a title, followed by whatever the caller adds. Values are
 * put into the current language first, and only then are the empty ones dropped.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type LocalizedValue, localized } from '@/core/domain/text';
import { useTranslation } from '@/i18n/useTranslation';
import { Card } from '../kit/Card';
import { Section } from '../kit/Section';
import { Text } from '../Text';
import { colors, space } from '../theme';

/**
 * The label is also the React key, so two rows of one section must not share it.
 */
export type DetailPair = readonly [label: string, value: LocalizedValue | undefined];

interface Props {
  title: string;
  /** What has no value is left out. */
  rows?: readonly DetailPair[];
  children?: ReactNode;
}

/** A titled card of facts; nothing while there are none. */
export function DetailSection({ title, rows = [], children }: Props) {
  const { language } = useTranslation();
  const known = rows
    .map(([label, value]) => [label, localized(value, language)] as const)
    .filter(([, value]) => value !== '');
  // An element passed as child counts even if it draws nothing itself, so the title and card then
  // stay; null or false does not count.
  if (known.length === 0 && !children) return null;
  return (
    <Section title={title}>
      <Card>
        {known.map(([label, value]) => (
          <View key={label} accessible aria-label={`${label}: ${value}`} style={styles.pair}>
            <Text type="meta" color={colors.neutral600}>
              {label}
            </Text>
            <Text maxFontSizeMultiplier={1.8}>{value}</Text>
          </View>
        ))}
        {children}
      </Card>
    </Section>
  );
}

const styles = StyleSheet.create({ pair: { gap: space.x1 } });
