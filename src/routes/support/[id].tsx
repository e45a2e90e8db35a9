/*
 * Shows one support case with its conversation and summary, and the actions its state allows.
 * `useSupportCase` holds the record together with the running action, its error and its notice,
 * and the reply bar, the attachment control and the escalate button all work through that one
 * object. Whether the case is closed decides between replying and opening a new ticket.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { SupportCase } from '@/core/api/support';
import { CaseSummary } from '@/features/account/support/CaseSummary';
import { Conversation } from '@/features/account/support/Conversation';
import { ReplyBar } from '@/features/account/support/ReplyBar';
import { caseTone, isClosedCase } from '@/features/account/support/supportCases';
import { useSupportCase } from '@/features/account/support/useSupportCase';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { MetaGrid } from '@/ui/brand/MetaGrid';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { ActionError } from '@/ui/data/ActionError';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Notice } from '@/ui/kit/Notice';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function SupportDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  // Shared by the page and `ReplyBar`, so both see the same state. `doing` is null when nothing
  // runs: any other value disables escalating and marks the summary as busy, but only `escalate`
  // puts the loading state on the escalate button.
  const open = useSupportCase(id);

  // Three cases follow from the record. A closed one loses the reply bar and gets a card leading
  // to a new ticket; an open one below `HIGH` priority can be replied to and escalated; an open
  // one already at `HIGH` keeps the reply bar but has no escalate card.
  return (
    <DetailScreen
      title={t('supportTicketDetail')}
      header={<BrandHeader title={t('supportTicketDetail')} right="help" />}
      record={open.record}
      footer={(record) => !isClosedCase(record) && <ReplyBar open={open} />}
    >
      {(record) => (
        <>
          <CaseHead record={record} />
          <Conversation record={record} />
          <CaseSummary record={record} onAttach={open.attach} busy={open.doing !== null} />
          <ActionError error={open.error} fallback={t('actionFailed')} />
          <Notice tone="ok" text={open.notice} />
          {isClosedCase(record) ? (
            <Card>
              <Text>{t('supportClosed')}</Text>
              <Button
                variant="secondary"
                label={t('supportNewTicket')}
                onPress={() => router.push('/support/new')}
              />
            </Card>
          ) : (
            record.priority !== 'HIGH' && (
              <Card>
                <Text color={colors.neutral700}>{t('supportEscalateHint')}</Text>
                <Button
                  variant="secondary"
                  label={t('supportEscalate')}
                  loading={open.doing === 'escalate'}
                  disabled={open.doing !== null}
                  onPress={() => open.escalate(record)}
                />
              </Card>
            )
          )}
        </>
      )}
    </DetailScreen>
  );
}

/**
 * Turns the codes of the case into translated texts, passing the raw code to `td` each time. The
 * status colour comes from the whole record through `caseTone`, while the priority is coloured
 * here: `HIGH` gets the warning tone and other values get none.
 */
function CaseHead({ record }: { record: SupportCase }) {
  const { t, td, date } = useTranslation();
  const { reference, subject, description, status, priority, category, created_at } = record;
  return (
    <Card>
      <View style={styles.head}>
        <TintedIcon icon="ticket" />
        <View style={styles.reference}>
          <Text type="cardTitle">{reference}</Text>
          <StatusChip label={td(`supportStatus_${status}`, status)} tone={caseTone(record)} />
        </View>
      </View>
      <Text type="label">{subject}</Text>
      <Text color={colors.neutral700}>{description}</Text>
      <MetaGrid
        columns={3}
        items={[
          {
            icon: 'flag',
            label: t('supportPriority'),
            value: td(`priority_${priority}`, priority),
            tone: priority === 'HIGH' ? 'warning' : undefined,
          },
          { icon: 'calendar', label: t('supportCreated'), value: date(created_at) },
          {
            icon: 'tag',
            label: t('supportCategoryLabel'),
            value: td(`supportCategory_${category}`, category),
          },
        ]}
      />
    </Card>
  );
}

/**
 * `flex: 1` gives the reference and its status chip the width the icon leaves over, so a long
 * reference wraps instead of pushing past the card.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  reference: { flex: 1, gap: space.x1 },
});
