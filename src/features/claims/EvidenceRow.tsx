/*
 * Lays out one file as a row: its mark, its name above a line of facts, and a chip if it has a
 * status. The caller works out the name; the rest is read from the item.
 */
import { StyleSheet, View } from 'react-native';
import type { ClaimEvidenceItem } from '@/core/api/claims';
import { formatBytes } from '@/core/domain/claimRecords';
import type { StatusTone } from '@/core/domain/tones';
import { useTranslation } from '@/i18n/useTranslation';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { EvidenceMark } from './EvidenceMark';

/**
 * A status that is not listed here gets the tone 'info' where the chip is drawn.
 */
const TONES: Readonly<Record<string, StatusTone>> = { VERIFIED: 'success', REJECTED: 'danger' };

/** A file for a claim. */
export function EvidenceRow({ item, name }: { item: ClaimEvidenceItem; name: string }) {
  const { td, date, language } = useTranslation();
  const { status, submitted_at, size_bytes } = item;
  // Empty parts drop out before the join, so the dot stands only between two real values: with a
  // date alone the line is just that date, and with neither part it is not drawn.
  const facts = [formatBytes(size_bytes, language), submitted_at && date(submitted_at)].filter(Boolean);
  return (
    <View style={styles.row}>
      <EvidenceMark item={item} />
      <View style={styles.texts}>
        <Text type="label">{name}</Text>
        {facts.length > 0 && (
          <Text type="meta" color={colors.neutral600}>
            {facts.join(' · ')}
          </Text>
        )}
      </View>
      {status && (
        <View>
          <StatusChip label={td(`evidenceStatus_${status}`, status)} tone={TONES[status] ?? 'info'} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  texts: { flex: 1, gap: space.x1 },
});
