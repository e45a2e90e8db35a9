/*
 * Shows the decision that waits on a claim, and lets a person approve it if the claim's actions
 * include that step. Everybody else reads who has to act next.
 */
import { type CarrierClaim, CarrierWorkspaceApi } from '@/core/api/carrierWorkspace';
import { listOf } from '@/core/domain/json';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { SectionTitle } from '@/ui/kit/SectionTitle';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { joined } from '../../joined';
import { useCode } from '../useCode';
import type { ClaimSteps } from './useClaimSteps';

/** What one person proposed and another must approve. */
export function PendingDecision({ claim, steps }: { claim: CarrierClaim; steps: ClaimSteps }) {
  const { t } = useTranslation();
  const code = useCode();
  const pending = claim.pending_decision;
  if (!pending) return null;
  // This id belongs to the pending decision, not to the claim; the approval request needs both,
  // the claim's first. Having proposed it oneself only picks the wording, while the button depends
  // on the claim's actions alone.
  const { id, decision, approved_amount_minor, reason_code, rationale, proposed_by_me } = pending;
  // A declined claim shows no amount, even if the record has one. The same text is the body of the
  // confirmation, so what is confirmed reads just like what the card shows.
  const proposal = joined(code(decision), decision !== 'DECLINE' && fcfa(approved_amount_minor));
  return (
    <>
      <SectionTitle title={t('caDecisionAwaiting')} />
      <Card feature>
        <Text type="cardTitle">{proposal}</Text>
        {Boolean(reason_code) && <Text type="meta">{reason_code}</Text>}
        {Boolean(rationale) && <Text>{rationale}</Text>}
        {listOf(claim.actions).includes('approve_decision') ? (
          <Button
            label={t('caApproveDecision')}
            {...steps.button('approve_decision')}
            onPress={() =>
              steps.take(
                'approve_decision',
                () => CarrierWorkspaceApi.approveClaimDecision(claim.id, id),
                'caDecisionApproved',
                { title: t('caApproveDecisionTitle'), body: proposal, confirm: t('caApproveDecision') },
              )
            }
          />
        ) : (
          <Text type="meta" color={colors.neutral600}>
            {t(proposed_by_me ? 'caYouProposed' : 'caAdminMustApprove')}
          </Text>
        )}
      </Card>
    </>
  );
}
