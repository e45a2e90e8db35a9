/*
 * Lists the evidence a claim requires, with guidance and the state of each item. Every row leads
 * to the same evidence screen for the claim, and the footer opens the inspection.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { ClaimsApi } from '@/core/api/claims';
import { useTranslation } from '@/i18n/useTranslation';
import { AppHeader } from '@/ui/brand/AppHeader';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { ListScreen } from '@/ui/list/ListScreen';

export default function Checklist() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td } = useTranslation();
  // Requirements are identified by their `key`, so the list is told to use it. A required item has
  // its label placed in a translated phrase that marks it; an optional one shows the bare label,
  // or an empty title if it has none.
  return (
    <ListScreen
      list="claim.checklist"
      title={t('checklistTitle')}
      header={<AppHeader back title={t('checklistTitle')} subtitle={t('checklistSubtitle')} />}
      records={useLoad(() => ClaimsApi.evidenceRequirements(id), [id], 'claims')}
      keyOf={({ key }) => key}
      row={({ label, guidance, required, status }) => ({
        icon: 'camera',
        title: required ? t('checklistRequired', { label }) : (label ?? ''),
        subtitle: guidance,
        status: td(`requirementStatus_${status}`, status),
        to: { pathname: '/claim/[id]/evidence', params: { id } },
      })}
      noneTitle={t('checklistEmpty')}
      noneMessage={t('checklistEmptyBody')}
      footer={
        <Button
          icon="arrow-right"
          label={t('checklistOpenInspection')}
          onPress={() => router.push({ pathname: '/claim/[id]/inspection', params: { id } })}
        />
      }
    />
  );
}
