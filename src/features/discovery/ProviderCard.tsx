/*
 * Shows one institution as a tappable card with its mark, name and a line of detail, and opens its
 * page when pressed. The caller sets the width, so that cards can stand side by side at the same
 * size.
 */
import { router } from 'expo-router';
import { StyleSheet } from 'react-native';
import type { InstitutionRecord } from '@/core/api/institutions';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { markOf } from '@/ui/art/institutionLogo';
import { Card } from '@/ui/kit/Card';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { institutionRoute } from './institutionRoute';

interface Props {
  provider: InstitutionRecord;
  /** One line under the name. */
  detail: string;
  width: number;
}

/** An insurer or a broker among others side by side. */
export function ProviderCard({ provider, detail, width }: Props) {
  // The spoken label joins name and detail with a full stop, and an empty detail is dropped so
  // that no stray separator is left.
  return (
    <Card
      onPress={() => router.push(institutionRoute(provider))}
      accessibilityLabel={[provider.name, detail].filter(Boolean).join('. ')}
      style={[styles.card, { width }]}
    >
      <InstitutionMark size={52} {...markOf(provider)} />
      <Text type="label" style={styles.name}>
        {provider.name}
      </Text>
      <Text type="meta" color={colors.neutral600}>
        {detail}
      </Text>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: space.x2 },
  name: { flexGrow: 1, textAlign: 'center' },
});
