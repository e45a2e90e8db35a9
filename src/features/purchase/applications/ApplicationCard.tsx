/*
 * Draws one insurance application as a card: its status, a title, a line of facts, a line of
 * dates, how far its documents are, the last change and a button that opens it. The card keeps no
 * state; what it shows is worked out from the record on each render, and the share of documents
 * comes from the caller. The draft bucket of the status picks the button's words and colour, while
 * the stage of the same status picks the screen it opens.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { lineFamily } from '@/core/domain/lines';
import { num } from '@/core/domain/num';
import {
  draftBucket,
  proposalActivityAt,
  proposalLineCode,
  proposalProductName,
} from '@/core/domain/proposals';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import { proposalStatusInfo, statusCode } from '@/core/domain/statuses';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionLine } from '@/ui/art/InstitutionLine';
import { useFormatters } from '@/ui/data/useFormatters';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { ProgressBar } from '@/ui/kit/ProgressBar';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { FamilyTile } from '../FamilyTile';

interface Props {
  application: ProposalRecord;
  /** The share of its documents that are in. */
  progress: number | null;
}

/** The way into an application, named after what it waits for. */
function actionLabel(status: string | null | undefined): CopyKey {
  // An application in the ready bucket waits for payment unless its status code is COUNTEROFFERED,
  // which asks for a review instead. A bucket without a case here, such as 'other', ends in the
  // neutral draftsOpen.
  switch (draftBucket(status)) {
    case 'awaiting':
      return 'draftsUpload';
    case 'ready':
      return statusCode(status) === 'COUNTEROFFERED' ? 'draftsReview' : 'prReviewPay';
    case 'progress':
      return 'draftsResume';
    default:
      return 'draftsOpen';
  }
}

export function ApplicationCard({ application, progress }: Props) {
  const { t, language } = useTranslation();
  const { xaf, date } = useFormatters();
  const { id, terms_snapshot: terms, submitted_at } = application;
  // The hook returns a function that is applied at once, so this line has to stay unconditional at
  // the top of the component like the other hooks.
  const insurer = useInsurerMark()(application, application.offer);
  const status = proposalStatusInfo(application.status, language);
  const bucket = draftBucket(application.status);
  const family = lineFamily(proposalLineCode(application));
  const product = proposalProductName(application, language);
  // Without a known family the product name becomes the title, and the facts below then drop it so
  // that it does not stand on the card twice.
  const title = family ? t(`lineFamily_${family}`) : product;
  // A total of 0 is treated like a missing one: the facts test it for truth, so no amount is
  // shown.
  const total = num(terms?.total_minor);
  // Entries may be false, null or empty here. They are filtered out before the dots are set, so
  // three that remain read "A •", "B •", "C", with no dot after the last.
  const facts = [
    product !== title && product,
    application.vehicle_label || application.risk_summary,
    application.proposal_number,
    total ? xaf(total) : null,
  ];
  // The cover period needs both its start and its end; with one of them missing it is left out
  // whole.
  const dates = [
    terms?.coverage_starts_at &&
      terms.coverage_ends_at &&
      t('draftsCoverPeriod', {
        start: date(terms.coverage_starts_at),
        end: date(terms.coverage_ends_at),
      }),
    submitted_at && t('draftsSubmittedOn', { date: date(submitted_at) }),
  ];
  // The list sorts by this same function, so the date on the card agrees with the card's place in
  // the list.
  const lastChange = proposalActivityAt(application);

  const open = () =>
    router.push({
      pathname: status.stage === 'information' ? '/proposals/[id]/information' : '/proposals/[id]',
      params: { id },
    });

  return (
    <Card>
      <View style={styles.head}>
        <FamilyTile family={family} otherwise="file-text" />
        <View style={styles.words}>
          <StatusChip label={status.label} tone={status.tone} />
          <Text type="cardTitle">{title}</Text>
          {insurer.name && <InstitutionLine {...insurer} name={insurer.name} />}
        </View>
      </View>
      {[facts, dates].map((line, index) => (
        <View key={index} style={styles.facts}>
          {line.filter(Boolean).map((fact, at, { length }) => (
            <Text key={at} type="meta" color={colors.neutral600}>
              {at < length - 1 ? `${fact} •` : fact}
            </Text>
          ))}
        </View>
      ))}
      {progress !== null && <Progress share={progress} />}
      {lastChange && (
        <Text type="meta" color={colors.neutral600}>
          {t('draftsLastUpdated', { date: date(lastChange) })}
        </Text>
      )}
      <Button
        size="small"
        variant={bucket === 'awaiting' ? 'gold' : 'primary'}
        icon="arrow-right"
        label={t(actionLabel(application.status))}
        hint={title}
        onPress={open}
      />
    </Card>
  );
}

/**
 * The card leaves this out only for null, so a share of 0 still draws a bar. A share of 0.456 is
 * rounded to 46, and the same sentence serves as caption and as the bar's label.
 */
function Progress({ share }: { share: number }) {
  const { t } = useTranslation();
  const percent = Math.round(share * 100);
  const label = t('draftsComplete', { percent });
  return (
    <View style={styles.progress}>
      <Text type="caption" color={colors.neutral700}>
        {label}
      </Text>
      <ProgressBar label={label} value={percent} least={4} />
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: space.x3 },
  words: { flex: 1, gap: space.x1 },
  // A number stands in one piece.
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.x1 },
  progress: { gap: space.x1 },
});
