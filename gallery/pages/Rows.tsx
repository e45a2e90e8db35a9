/*
 * Lays out the rows and lists that show details, flow steps, contacts, notices and check points.
 * It has no state: texts come from the translations or are fixed examples, and the variants differ
 * by their props.
 */
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { CheckList } from '@/ui/brand/CheckList';
import { DetailRow } from '@/ui/brand/DetailRow';
import { Card } from '@/ui/kit/Card';
import { RecordRow } from '@/ui/kit/RecordRow';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Step } from '@/ui/kit/Step';
import { SupportContactList } from '@/ui/support/SupportContactList';
import { Sample, Samples } from '../Samples';

/**
 * The same component is repeated with different props so that optional parts can be seen missing
 * as well as present; removing a variant removes the only place on this page where that case is
 * drawn.
 */
export function Rows() {
  // Both helpers come from the same hook. The date helper is given a string in the order year,
  // month, day, and its result goes straight into a row as the value.
  const { t, date } = useTranslation();
  // One list for all three check lists, so what differs between them is due to tint, columns,
  // plain and compact, not to the texts.
  const checks = [t('catLifeCaption'), t('catTravelCaption'), t('homeTagline')];
  // A detail row takes plain text as value or an element as valueNode; the insurer's row has
  // neither and shows the label alone. Banners likewise come with a title, a body or both, so
  // neither may be relied on.
  return (
    <Samples title="Rows and lists">
      <Sample name="details">
        <Card>
          <DetailRow label={t('claimPolicyNumberLabel')} value="AUTO-2026-004512" strong />
          <DetailRow icon="calendar-days" label={t('claimWhen')} value={date('2026-11-04')} />
          <DetailRow
            icon="map-pin"
            tint="gold"
            label={t('claimWhere')}
            value="Carrefour Bastos, Yaoundé, Centre"
          />
          <DetailRow label={t('cmpInsurer')} compact />
          <DetailRow
            label={t('claimGeneric')}
            valueNode={<StatusChip label={t('claimStatus_DISPUTED')} tone="danger" />}
          />
        </Card>
      </Sample>
      <Sample name="steps of a flow">
        <Card>
          <RecordRow
            icon="user-round"
            title="Amina Ngo Bassong"
            subtitle={t('quotesResume')}
            status="under_review"
          />
          <RecordRow icon="file-text" title={t('claimCompleteIncident')} />
          <Step label={t('payStepInitiated')} complete />
          <Step label={t('payCheckPhone')} />
        </Card>
      </Sample>
      <Sample name="people to reach">
        <SupportContactList heading={t('talkToUs')} />
      </Sample>
      <Sample name="notices">
        <Banner icon="info" title={t('claimNextSteps')} body={t('claimNext_contact')} />
        <Banner icon="triangle-alert" tint="red" body={t('policyNote_SUSPENDED')} onPress={() => {}} />
        <Banner icon="wifi-off" tint="gold" title={t('homeOfflineNotice')} />
        <Banner icon="circle-check" tint="green" title={t('benSaved')} right={<StatusChip label="2" />} />
      </Sample>
      <Sample name="check lists">
        <CheckList items={checks} />
        <CheckList items={checks} tint="blue" columns={2} compact />
        <CheckList items={checks} plain compact />
      </Sample>
    </Samples>
  );
}
