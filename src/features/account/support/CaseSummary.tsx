/*
 * Shows a case's category, priority and channel, its attachments with their status, and the next
 * step while it is open. Pressing the attachments row calls `onAttach`; picking and uploading are
 * left to the caller. Whether the case is open decides if that row can be pressed, if it has a
 * chevron and if the next-step block appears.
 */
import { StyleSheet, View } from 'react-native';
import type { SupportCase } from '@/core/api/support';
import { listOf } from '@/core/domain/json';
import { useTranslation } from '@/i18n/useTranslation';
import { DetailRow } from '@/ui/brand/DetailRow';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';
import { caseTone, isClosedCase, nextUpdate } from './supportCases';

interface Props {
  record: SupportCase;
  /** Sends a file; only to an open case. */
  onAttach: () => void;
  /**
   * While true, the attachments row is disabled, so another press can't call `onAttach`.
   */
  busy: boolean;
}

/** What is known about a case, its files and what comes next. */
export function CaseSummary({ record, onAttach, busy }: Props) {
  const translator = useTranslation();
  const { t, td } = translator;
  const { category, priority } = record;
  // Both the count and the rows are read from this list: two files give a count of 2 above two
  // rows, none gives 0 and no rows.
  const files = listOf(record.attachments);
  const count = t('supportFilesCount', { count: files.length });
  // A case with no status counts as open, since `isClosedCase` looks for RESOLVED, CLOSED or
  // CANCELLED. The chip at the bottom then has two forms: WAITING_CUSTOMER gives its own status
  // words in the warning tone, anything else the awaiting-response words in the success tone.
  const isOpen = !isClosedCase(record);

  return (
    <Card>
      <Text type="cardTitle" role="heading" aria-level={2}>
        {t('supportSummary')}
      </Text>
      <DetailRow
        icon="tag"
        label={t('supportCategoryLabel')}
        value={td(`supportCategory_${category}`, category)}
      />
      <DetailRow icon="flag" label={t('supportPriority')} value={td(`priority_${priority}`, priority)} />
      <DetailRow icon="smartphone" label={t('supportChannel')} value={t('supportChannelApp')} />
      <Press label={`${t('supportAttachments')}. ${count}`} disabled={!isOpen || busy} onPress={onAttach}>
        <DetailRow
          icon="paperclip"
          label={t('supportAttachments')}
          valueNode={
            <View style={styles.files}>
              <Text>{count}</Text>
              {isOpen && <Icon name="chevron-right" size={20} color={colors.neutral500} />}
            </View>
          }
        />
      </Press>
      {files.map(({ id, file_name, status }) => (
        <View key={id} style={styles.file}>
          <Icon name="paperclip" size={16} color={colors.neutral600} />
          <Text numberOfLines={1} style={styles.name}>
            {file_name}
          </Text>
          <Text type="meta" color={colors.neutral600}>
            {td(`attachmentStatus_${status}`, status)}
          </Text>
        </View>
      ))}
      {isOpen && (
        <View style={styles.next}>
          <View style={styles.state}>
            <Text type="label" style={styles.heading}>
              {t('supportNextUpdate')}
            </Text>
            <StatusChip label={nextUpdate(record, translator)} tone={caseTone(record)} />
          </View>
          <Text type="meta" color={colors.neutral700}>
            {t('supportNextUpdateBody')}
          </Text>
        </View>
      )}
    </Card>
  );
}

/**
 * `name` starts from a basis of 130 and may grow or shrink; when it does not fit beside the
 * status, `flexWrap` moves the status to the next line.
 */
const styles = StyleSheet.create({
  files: { flexDirection: 'row', alignItems: 'center', gap: space.x1 },
  file: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.x2 },
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 130 },
  state: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.x2 },
  heading: { flexGrow: 1, flexShrink: 1 },
  next: { gap: space.x2, padding: space.x3, borderRadius: radius.card, backgroundColor: colors.blue50 },
});
