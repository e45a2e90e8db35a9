import { router } from 'expo-router';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import { proposalStatusInfo } from '@/core/domain/statuses';
import { useTranslation } from '@/i18n/useTranslation';
import { allowedAction } from '@/runtime/capabilityRules';
import { Button } from '@/ui/kit/Button';

interface Props {
  proposal: ProposalRecord;
  refreshing: boolean;
  onRefresh: () => void;
}

/** What the person can do next for their application, if anything. */
export function ProposalNextStep({ proposal, refreshing, onRefresh }: Props) {
  const { t } = useTranslation();
  const { id: proposalId, policy_id } = proposal;
  const { stage } = proposalStatusInfo(proposal.status);

  if (policy_id) {
    return (
      <Button
        label={t('draftsViewPolicy')}
        icon="arrow-right"
        onPress={() => router.push({ pathname: '/policy/[id]', params: { id: policy_id } })}
      />
    );
  }
  switch (stage) {
    case 'disclosures':
      return (
        allowedAction(proposal, 'answer_disclosures', true) && (
          <Button
            label={t('prAnswer')}
            icon="arrow-right"
            onPress={() => router.push({ pathname: '/quote/questions', params: { proposalId } })}
          />
        )
      );
    case 'payable':
      return (
        <Button
          label={t('prReviewPay')}
          icon="arrow-right"
          onPress={() => router.push({ pathname: '/quote/terms', params: { proposalId } })}
        />
      );
    case 'paid':
      return (
        <Button
          label={t('prTrackIssuance')}
          icon="arrow-right"
          onPress={() => router.push({ pathname: '/confirmation', params: { proposalId } })}
        />
      );
    case 'review':
    case 'documents':
      return (
        <Button
          variant="secondary"
          icon="refresh-cw"
          label={t('pmRefresh')}
          loading={refreshing}
          onPress={onRefresh}
        />
      );
    default:
      return null;
  }
}
