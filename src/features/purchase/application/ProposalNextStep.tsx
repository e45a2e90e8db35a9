/*
 * Offers one button at most for a proposal. wayOn maps the policy and the stage of the status to a
 * screen; if it finds none, a proposal that lies with the insurer gets a refresh button, and any
 * other gets nothing.
 */
import { type Href, router } from 'expo-router';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import { proposalStatusInfo } from '@/core/domain/statuses';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { allowedAction } from '@/runtime/capabilityRules';
import { Button } from '@/ui/kit/Button';

interface Props {
  proposal: ProposalRecord;
  /**
   * Applies to the button that leads on; the refresh button is governed by refreshing instead.
   */
  disabled: boolean;
  refreshing: boolean;
  onRefresh: () => void;
}

/** The screen on which the person goes on with their application, if it waits for them. */
function wayOn(proposal: ProposalRecord): { label: CopyKey; to: Href } | null {
  const { id: proposalId, policy_id, status } = proposal;
  const params = { proposalId };
  // Tested before the status, so a proposal that has a policy leads to it in whatever stage it is.
  if (policy_id) {
    return { label: 'draftsViewPolicy', to: { pathname: '/policy/[id]', params: { id: policy_id } } };
  }
  switch (proposalStatusInfo(status).stage) {
    case 'disclosures':
      // The stage alone is not enough here: the proposal must also allow the action, or there is
      // no way on.
      return allowedAction(proposal, 'answer_disclosures', true)
        ? { label: 'prAnswer', to: { pathname: '/quote/questions', params } }
        : null;
    case 'payable':
      return { label: 'prReviewPay', to: { pathname: '/quote/terms', params } };
    case 'paid':
      return { label: 'prTrackIssuance', to: { pathname: '/confirmation', params } };
    default:
      return null;
  }
}

/** What the person can do next for their application, if anything. */
export function ProposalNextStep({ proposal, disabled, refreshing, onRefresh }: Props) {
  const { t } = useTranslation();
  const way = wayOn(proposal);
  if (way)
    return (
      <Button
        label={t(way.label)}
        icon="arrow-right"
        disabled={disabled}
        onPress={() => router.push(way.to)}
      />
    );

  // Reached only without a way on. Disclosures that may not be answered are not among these
  // stages, so they show no button at all.
  const isWithInsurer = ['review', 'documents'].includes(proposalStatusInfo(proposal.status).stage);
  if (!isWithInsurer) return null;
  return (
    <Button
      variant="secondary"
      icon="refresh-cw"
      label={t('pmRefresh')}
      loading={refreshing}
      onPress={onRefresh}
    />
  );
}
